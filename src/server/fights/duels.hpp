#pragma once
#include "server/store/player_state.hpp"

namespace Server {

class Player;
constexpr int32_t StartPoints = 1000;  // of each week
void SetDuelPoints(Player& _player, int32_t _points);
int32_t DuelPoints(const PlayerState& _state, DateTime _now);

}
