#include "ui/results/reward_popup.hpp"

#include "growth/helper_rewards.hpp"

REGISTER(Component, RewardPopup);

void RewardPopup::Initialize(std::vector<WealthValue> _rewards) {
  Helper_Rewards::MergeWealthValues(_rewards);
  m_rewardSlot->Clear(*m_rewardGrid);
  for (const WealthValue& reward : _rewards) m_rewardSlot->Copy<ItemRewardSlot>(*m_rewardGrid).Initialize(reward);
}
