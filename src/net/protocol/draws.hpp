#pragma once
#include "balance/index/rewards.hpp"
#include "base/battle_random.hpp"

// Draws of rewards. Client and server draw the same from the same seed and number, so that the client need not ask for what
// each kill brings. One generator serves one draw; its numbers are used bundle by bundle, depth first.
namespace Share::Define::SHelper_Random {

using Bundles = std::vector<const TableDataCustom_RewardBundle*>;

std::vector<WealthValue> GetRewards(BattleRandom& _random, const Bundles& _bundles);  // one entry of each bundle
std::vector<WealthValue> GetRewards(int32_t _seed, int32_t _number, const Bundles& _bundles);
bool Rate(BattleRandom& _random, float _rate);  // true so often: 0.25 is every fourth time

// An index with the chance of its ratio; -1 when there is nothing to choose from.
int32_t GetOnce(BattleRandom& _random, const List<int32_t>& _ratios);

namespace Stage {
inline std::vector<WealthValue> GetKillReward(int32_t _randomseed, int32_t _killseq, const Bundles& _bundles) {
  return GetRewards(_randomseed, _killseq, _bundles);
}
bool IsOnKillRewardA(int32_t _randomseed, int32_t _killseq, float _rate);  // whether a kill brings the second reward, too
inline std::vector<WealthValue> GetKillRewardA(int32_t _randomseed, int32_t _killseq, const Bundles& _bundles) {
  return GetRewards(_randomseed, _killseq, _bundles);
}
}  // namespace Stage

}  // namespace Share::Define::SHelper_Random
