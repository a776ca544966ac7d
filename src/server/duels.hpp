#pragma once
#include "server/player_state.hpp"

namespace Server {

int32_t DuelPoints(const PlayerState& _state, DateTime _now);  // each week begins with the same

}
