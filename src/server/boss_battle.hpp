#pragma once
#include "server/player_state.hpp"
#include "server/weeks.hpp"

namespace Server {

BigInteger BossScore(const PlayerState& _state, DateTime _now);  // the best one of this week

}
