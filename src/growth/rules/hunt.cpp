#include "growth/rules/hunt.hpp"

#include "balance/index/field_settings.hpp"
#include "balance/index/stages.hpp"
#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"
#include "net/protocol/draws.hpp"

namespace Hunt {

std::vector<WealthValue> KillRewards(int32_t _stageId, int32_t _baseseed, int32_t _kill, const Bonus& _bonus) {
  const RowPtr<TableData_Stage> stage = TableManager::Stage::FindStageWithID(_stageId);
  std::vector<WealthValue> rewards =
      SHelper_Random::Stage::GetKillReward(_baseseed, _kill, TableManager::RewardList::GetRewardDatas(stage->KillReward));
  const float rate = ParseNumber<float>(TableManager::FindFieldSettingValue(ContentsType::Stage, "KillReward_A_Value")).value_or(0);
  if (SHelper_Random::Stage::IsOnKillRewardA(_baseseed, _kill, rate)) {
    const auto more =
        SHelper_Random::Stage::GetKillRewardA(_baseseed, _kill, TableManager::RewardList::GetRewardDatas(stage->KillReward_A));
    rewards.insert(rewards.end(), more.begin(), more.end());
  }
  Raise(rewards, _bonus);
  return rewards;
}

void Raise(std::vector<WealthValue>& _rewards, const Bonus& _bonus) {
  for (WealthValue& reward : _rewards) {
    const double factor = reward.type != WealthType::Currency                     ? 1
                          : reward.id == static_cast<int32_t>(CurrencyType::Gold) ? _bonus.gold
                          : reward.id == static_cast<int32_t>(CurrencyType::Exp)  ? _bonus.exp
                                                                                  : 1;
    if (factor != 1) reward.amount = BigintegerManager::BigIntegerDoubleMultiply(reward.amount, factor);
    if (_bonus.hottime != 0)
      reward.amount += BigintegerManager::BigIntegerFloatMultiply(reward.amount, static_cast<float>(_bonus.hottime) / 100);
  }
}

}
