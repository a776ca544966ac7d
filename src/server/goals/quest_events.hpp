#pragma once
#include "server/people/player.hpp"

namespace Server {

// Before its player is described: events that have begun count from now on, and what was reached in those that are over goes
// out by mail, as the result tells.
bool RenewQuestEvents(Player& _player);
SQuesteventbasicData QuestEventsOf(const Player& _player);
void TellOpenedTabs(Player& _player);              // the tasks of a part are sent only once it is open
bool ReachTasks(Player& _player, int32_t _event);  // as if all had been done; false if it does not run

}
