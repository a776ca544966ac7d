#pragma once
#include "server/people/player.hpp"

namespace Server {

int32_t LongestAbsence(const Player& _player);  // minutes that are paid at most
int32_t MinutesToTell(const Player& _player);   // away, that wait for their reward or for its bonus
void AddTimeAway(Player& _player);              // since the last contact, up to the player's limit

}
