#include "net/protocol/draws.hpp"

namespace Share::Define::SHelper_Random {

namespace {
// The place where a draw falls among the weights; -1, without a draw, when they come to nothing.
template <class Items, class WeightOf>
int32_t Pick(BattleRandom& _random, const Items& _items, WeightOf _weightOf) {
  int64_t sum = 0;
  for (const auto& item : _items) sum += _weightOf(item);
  if (sum <= 0) return -1;
  int64_t pick = _random.NextInteger() % sum;
  int32_t index = 0;
  for (const auto& item : _items) {
    if (pick < _weightOf(item)) break;
    pick -= _weightOf(item);
    ++index;
  }
  return index;
}

void DrawOnce(BattleRandom& _random, const std::vector<TableDataCustom_RewardItem>& _items, std::vector<WealthValue>& _rewards) {
  const int32_t index = Pick(_random, _items, [](const auto& _item) { return _item.Weight; });
  if (index < 0) return;
  const TableDataCustom_RewardItem& item = _items[static_cast<size_t>(index)];
  if (!item.SubItems) return _rewards.push_back(item.Value);
  for (int32_t draws = item.Value.amount.ToInt32(); draws > 0; --draws) DrawOnce(_random, *item.SubItems, _rewards);
}
}  // namespace

std::vector<WealthValue> GetRewards(BattleRandom& _random, const Bundles& _bundles) {
  std::vector<WealthValue> rewards;
  for (const TableDataCustom_RewardBundle* bundle : _bundles) DrawOnce(_random, bundle->Items, rewards);
  return rewards;
}

std::vector<WealthValue> GetRewards(int32_t _seed, int32_t _number, const Bundles& _bundles) {
  BattleRandom random(_seed ^ _number);
  return GetRewards(random, _bundles);
}

bool Rate(BattleRandom& _random, float _rate) { return _random.NextInteger() % 100 < static_cast<int32_t>(_rate * 100); }

int32_t GetOnce(BattleRandom& _random, const List<int32_t>& _ratios) {
  return Pick(_random, _ratios, [](int32_t _ratio) { return _ratio; });
}

bool Stage::IsOnKillRewardA(int32_t _randomseed, int32_t _killseq, float _rate) {
  BattleRandom random(_randomseed ^ _killseq);
  return Rate(random, _rate);
}

}  // namespace Share::Define::SHelper_Random
