#pragma once
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/progress/red_dot.hpp"

// One quest in the list: how far it is, what it pays, and the button for what comes next.
class QuestEntity : public Component {
 public:
  void Initialize(QuestListType _listType, const QuestUserData& _quest);

 protected:
  void OnEnabled() override;

 private:
  void OnChange(ConditionType _type);
  void ShowAmount();
  void OnClick_Reward();
  void OnClick_Link();

  QuestListType m_listType{};
  QuestUserData m_userData;

  FIELDS(QuestEntity, Component, (Ref<ItemRewardSlot>, m_rewardSlot) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_amount) (Ref<Gauge>, m_slider)
    (Ref<Node>, m_activeRewardBtn) (Ref<Node>, m_quickBtn) (Ref<Node>, m_completeBtn) (Ref<RedDotOf<std::string>>, m_reddot));
  METHODS((OnClick_Reward) (OnClick_Link));
};
