#pragma once
#include "script/veteran/errands.hpp"

// Everything that the game gives to who asks for it: quests, passes, offers, mail, boosts.
namespace Collecting {
Routine TakeAll(Errands& _errands);
Routine TakeSeldom(Errands& _errands);  // what comes once or a few times a day: films, events, the calendar, goods for medals
}
