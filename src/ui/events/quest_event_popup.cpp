#include "ui/events/quest_event_popup.hpp"

#include "core/screens.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/progress/red_dot.hpp"

REGISTER_ITEM(QuestEventTabEntity);
REGISTER(Component, QuestEventMainEntity);
REGISTER(Component, QuestEventPopup_Simple);
REGISTER(Component, QuestEventPopup_Basic);

namespace {
RED_DOT_OF(RedDotQuestEvent, int32_t, QUEST, QuestEventManager::Instance().IsRedDotEnable_Event(value));
}

void QuestEventMainEntity::OnEnabled() { Listen(m_ScrollContent->eventItemUpdate, &QuestEventMainEntity::OnItem); }

void QuestEventMainEntity::Initialize(int32_t _eventID, int32_t _categoryIndex) {
  if (m_TopItem) m_TopItem->Initialize(_eventID, _categoryIndex);
  m_tasks = QuestEventManager::Instance().GetDetailList(_eventID, _categoryIndex);
  m_ScrollContent->TryListUpdate(static_cast<int32_t>(m_tasks.size()));
}

void QuestEventTabEntity::Initialize(const TableData_Questeventbasiccategory& _row, bool _isSelected) {
  m_row = &_row;
  const bool isOpen = QuestUserData(_row.ConditionKey).IsPossibleClear();
  m_LockTab->SetActive(!isOpen);
  m_EnableTab->SetActive(isOpen && _isSelected);
  m_DisableTab->SetActive(isOpen && !_isSelected);
  m_RedDot->SetActive(isOpen && QuestEventManager::Instance().IsRedDotEnable_Category(_row.EventID, _row.CategoryIndex));
  for (const Ref<LocalizeString>* name : {&m_LockTabName, &m_EnableTabName, &m_DisableTabName}) (*name)->SetLocaleKey(_row.Desc);
}

void QuestEventTabEntity::OnClick_Tab() {
  const QuestUserData goal(m_row->ConditionKey);
  if (goal.IsPossibleClear()) OnClickEvent.Raise(m_row->CategoryIndex);
  else Screens::Get().Toast(goal.GetLocalize(), 2);
}

void QuestEventPopup::OnEnter() { Listen(QuestEventManager::OnChangeEvent, &QuestEventPopup::OnChange); }

void QuestEventPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  if (_subIndex.empty()) return;
  m_eventID = _subIndex[0];
  m_categoryIndex = FirstCategory();
  if (const auto row = TableManager::QuestEvent::GetBase(m_eventID)) m_TitleText->SetLocaleKey(row->Name);
  OnChange();
}

void QuestEventPopup::OnChange() {
  if (QuestEventManager::Instance().IsEventEnable(m_eventID)) return Refresh();
  Screens::Get().Toast("ui_common_w_timeover", 1);
  OnExit();
}

void QuestEventPopup_Basic::OnEnter() {
  QuestEventPopup::OnEnter();
  Listen(m_ScrollContent_Tab->eventItemUpdate, &QuestEventPopup_Basic::OnTabItem);
  Listen(QuestEventTabEntity::OnClickEvent, &QuestEventPopup_Basic::SelectTab);
}

void QuestEventPopup_Basic::Refresh() {
  QuestEventPopup::Refresh();
  m_ScrollContent_Tab->TryListUpdate(static_cast<int32_t>(QuestEventManager::GetCategoryList(m_eventID).size()));
}

void QuestEventPopup_Basic::OnTabItem(int32_t _index, QuestEventTabEntity& _tab) {
  const TableData_Questeventbasiccategory& row = QuestEventManager::GetCategoryList(m_eventID)[static_cast<size_t>(_index)];
  _tab.Initialize(row, row.CategoryIndex == m_categoryIndex);
}

void QuestEventPopup_Basic::SelectTab(int32_t _categoryIndex) {
  if (std::exchange(m_categoryIndex, _categoryIndex) != _categoryIndex) OnChange();
}
