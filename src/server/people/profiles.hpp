#pragma once
#include "server/people/player.hpp"

namespace Server {

void EnterBoards(Player& _player);  // with what he is and has reached by now

}
