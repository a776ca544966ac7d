#pragma once
#include "server/people/player.hpp"

namespace Server {

// A player's day begins when the game asks for it, not at midnight: what an open screen offers must still be had just after.
// Due when the player is in neither this day nor the next, which an early change has reached.
bool IsNewDayDue(const Player& _player);
bool HasBegunAnew(DurationType _period, DateTime _before, DateTime _today);  // a new week, month …
DateTime EndOf(DurationType _period, DateTime _today);                       // of the week, month … that runs
DurationType PeriodOf(TableData::Shop::LimitType _limit);                    // None: it never starts anew
void BeginDay(Player& _player, DateTime _today);

}
