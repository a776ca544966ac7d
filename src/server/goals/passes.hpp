#pragma once
#include "server/people/player.hpp"

// Game passes: roads of steps that a player's progress reaches, each with a free reward and a second one.
namespace Server {

SGamepassData PassesOf(const Player& _player);
void RenewPasses(Player& _player, DateTime _dayBefore);  // his new day has begun: those with a period start anew with it
void TellOpenedPasses(Player& _player);                  // after progress: the game hears of second rewards that are open from now on

}
