#include "ui/events/quest_event_item_entity.hpp"

#include "base/numbers.hpp"
#include "engine/ui/scroll_content.hpp"
#include "progress/quest_data_manager.hpp"
#include "ui/common/linked_manager.hpp"

REGISTER_ITEM(QuestEventItemEntity);
REGISTER(Component, QuestEventItemEntity_BasicTop);

void QuestEventRow::Show(const WealthValue& _reward, const std::string& _title, QuestState _state) {
  m_rewardSlot->Initialize(_reward);
  m_rewardSlot->GetBase().SetAmount(_reward.amount, false);
  m_title->SetLocaleKey(_title);
  m_TakeEnableButton->SetActive(_state == QuestState::TakeEnable);
  m_reddot->SetActive(_state == QuestState::TakeEnable);
  m_CompleteButton->SetActive(_state == QuestState::Complete);
  m_QuickButton->SetActive(_state == QuestState::Continue);
}

void QuestEventRow::ShowAmount(bool _isShown, int64_t _amount, int64_t _goal) {
  m_amount->SetActive(_isShown);
  m_slider->SetActive(_isShown);
  m_amount->SetCustomText(GroupedText(_amount) + "/" + GroupedText(_goal));
  m_slider->SetValue(_amount > 0 && _goal > 0 ? std::min(static_cast<float>(_amount) / static_cast<float>(_goal), 1.0f) : 0);
}

void QuestEventItemEntity::OnEnabled() { Listen(QuestDataManager::OnChangeQuestEvent, &QuestEventItemEntity::OnChange); }
void QuestEventItemEntity::OnChange(ConditionType _type) {
  if (!m_task.uniqueid.empty() && _type == QuestUserData(m_task.uniqueid).CurrentStepType()) Initialize(m_task);
}

void QuestEventItemEntity::Initialize(const QuestEventManager::Task& _task) {
  m_task = _task;
  const auto row = TableManager::QuestEvent::GetDetail(_task.eventid, _task.categoryindex, _task.detailindex);
  if (!row) return GetNode().SetActive(false);
  const QuestState state = QuestEventManager::GetItemState(_task);
  const QuestUserData progress(_task.uniqueid);
  Show(row->Reward, row->Desc, state);
  if (row->ShortCut == LinkType::None) m_QuickButton->SetActive(false);
  ShowAmount(state != QuestState::Complete && progress.IsAmountShown(), progress.GetAmount(), progress.GetMaxAmount());
}

void QuestEventItemEntity::OnClick_Link() {
  const auto row = TableManager::QuestEvent::GetDetail(m_task.eventid, m_task.categoryindex, m_task.detailindex);
  if (row) LinkedManager::Linked(row->ShortCut);
}

void QuestEventItemEntity_BasicTop::Initialize(int32_t _eventID, int32_t _categoryIndex) {
  m_eventID = _eventID;
  m_categoryIndex = _categoryIndex;
  const QuestEventManager& events = QuestEventManager::Instance();
  const auto row = TableManager::QuestEvent::GetComplete(_eventID, _categoryIndex);
  GetNode().SetActive(bool(row));
  if (!row) return;
  const bool isTaken = events.IsCategoryCompleteTake(_eventID, _categoryIndex);
  const bool canTake = events.IsCategoryCompleteTakeEnable(_eventID, _categoryIndex);
  Show(row->Reward, row->Desc, isTaken ? QuestState::Complete : canTake ? QuestState::TakeEnable : QuestState::Continue);
  const auto [taken, all] = events.GetCategoryCompleteCount(_eventID, _categoryIndex);
  ShowAmount(!isTaken, taken, all);
}
