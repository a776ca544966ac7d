#include "ui/results/reward_popup.hpp"

#include "growth/helper_rewards.hpp"
#include "growth/wealth_texts.hpp"

REGISTER(Component, RewardPopup);

void RewardPopup::Initialize(std::vector<WealthValue> _things, bool _isResult) {
  m_rewardTitle->SetActive(!_isResult);
  m_resultTitle->SetActive(_isResult);
  Helper_Rewards::MergeWealthValues(_things);
  const bool isFew = _things.size() <= ItemRewardSlot::Few;
  m_rewardGrid->Get<Element>()->scale = isFew ? Vector2{1.6f, 1.6f} : Vector2{1, 1};
  m_what->SetLocaleKey(_things.size() == 1 ? Helper_WealthValue::GetName(_things[0]) : "");
  m_rewardSlot->Clear(*m_rewardGrid);
  for (const WealthValue& thing : _things) m_rewardSlot->Copy<ItemRewardSlot>(*m_rewardGrid).Initialize(thing);
}
