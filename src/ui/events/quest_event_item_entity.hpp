#pragma once
#include "engine/ui/gauge.hpp"
#include "meta/quest_event_manager.hpp"
#include "ui/common/reward_slot.hpp"

// A line with a reward, how far it is, and what can be done about it.
class QuestEventRow : public Component {
 protected:
  void Show(const WealthValue& _reward, const std::string& _title, QuestState _state);
  void ShowAmount(bool _isShown, int64_t _amount, int64_t _goal);

 private:
  FIELDS(QuestEventRow, Component, (Ref<ItemRewardSlot>, m_rewardSlot) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_amount) (Ref<Gauge>, m_slider)
    (Ref<Node>, m_TakeEnableButton) (Ref<Node>, m_CompleteButton) (Ref<Node>, m_QuickButton) (Ref<Node>, m_reddot));
};

// A task of an event. It follows what the player does while its window is open.
class QuestEventItemEntity : public QuestEventRow {
 public:
  void Initialize(const QuestEventManager::Task& _task);

 private:
  void OnEnabled() override;
  void OnChange(ConditionType _type);
  void OnClick_Take() { QuestEventManager::Instance().TakeReward(m_task); }
  void OnClick_Link();

  QuestEventManager::Task m_task;

  FIELDS(QuestEventItemEntity, QuestEventRow);
  METHODS((OnClick_Take) (OnClick_Link));
};

// What waits once all tasks of a part are done and taken.
class QuestEventItemEntity_BasicTop : public QuestEventRow {
 public:
  void Initialize(int32_t _eventID, int32_t _categoryIndex);

 private:
  void OnClick_Take() { QuestEventManager::Instance().TakeCompleteReward(m_eventID, m_categoryIndex); }

  int32_t m_eventID = 0, m_categoryIndex = 0;

  FIELDS(QuestEventItemEntity_BasicTop, QuestEventRow);
  METHODS((OnClick_Take));
};
