#pragma once
#include "engine/ui/localize_string.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/common/reward_slot.hpp"

// The panel of the main screen with the one quest to do now: the guide's, then those of the day, the week, and the endless ones.
// A press leads to where it is done, or takes its reward.
class QuestGuideView : public Component {
 public:
  void Initialize();

 protected:
  void OnEnabled() override;

 private:
  bool Show(QuestListType _listType);
  void OnChange(ConditionType _type);
  void RefreshInformation();
  std::string GetQuestHeadName() const;
  void OnClickMove();
  void OnClickReward();

  QuestListType m_listType{};
  QuestUserData m_questData;
  std::string m_lastAlarmQuestID;  // the quest that was last announced as done

  FIELDS(QuestGuideView, Component, (Ref<Node>, m_parent) (Ref<Node>, m_clearBackground) (Ref<ItemRewardSlot>, m_rewardSlot) (Ref<LocalizeString>, m_questName)
    (Ref<LocalizeString>, m_questAmount) (Ref<Node>, m_moveButton) (Ref<Node>, m_clearButton));
  METHODS((OnClickMove) (OnClickReward));
};
