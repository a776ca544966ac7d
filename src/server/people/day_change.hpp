#pragma once
#include "server/people/player.hpp"

namespace Server {

// A player's day begins when the game asks for it, not at midnight: what an open screen offers must still be had just after.
// Due when the player is in neither this day nor the next, which an early change has reached.
bool IsNewDayDue(const Player& _player);
void BeginDay(Player& _player, DateTime _today);

}
