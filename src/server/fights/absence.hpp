#pragma once
#include "server/people/player.hpp"

namespace Server {

int32_t LongestAbsence(const Player& _player);  // minutes that are paid at most
void AddTimeAway(Player& _player);              // since the last contact, up to the player's limit

}
