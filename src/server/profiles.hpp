#pragma once
#include "server/player.hpp"

namespace Server {

void EnterBoards(Player& _player);  // with what he is and has reached by now

}
