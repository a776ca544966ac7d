#pragma once
#include "server/player.hpp"

namespace Server {

void AddTimeAway(Player& _player);  // since the last contact, up to the player's limit

}
