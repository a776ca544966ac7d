#pragma once
#include <cstdint>

namespace Server {

class Player;
void SetDuelPoints(Player& _player, int32_t _points);

}
