#pragma once
#include "server/fights/weeks.hpp"
#include "server/people/player.hpp"

namespace Server {

SBossBattle DescribeBossBattle(const Player& _player);           // with his score and place of now
BigInteger BossScore(const PlayerState& _state, DateTime _now);  // the best one of this week

}
