#pragma once
#include "server/player_state.hpp"

namespace Server {

class Player;
void SetDuelPoints(Player& _player, int32_t _points);
int32_t DuelPoints(const PlayerState& _state, DateTime _now);  // each week begins with the same

}
