#include "ui/progress/quest_popup.hpp"

#include "progress/quest_data_manager.hpp"

REGISTER(Component, QuestCategoryButton);
REGISTER(Component, QuestCategoryButtonMenu);
REGISTER(Component, QuestListView);
REGISTER(Component, QuestPopup);

void QuestListView::OnEnabled() {
  Listen(m_scrollContent->eventItemUpdate, &QuestListView::OnItem);
  Listen(QuestDataManager::OnImportQuestEvent, &QuestListView::Refresh);
  Listen(QuestDataManager::OnChangeQuestEvent, &QuestListView::OnChange);
}

void QuestListView::Initialize(QuestListType _listType) {
  m_questListType = _listType;
  Refresh();
  m_scrollContent->ScrollTo({});
}

void QuestListView::Refresh() {
  const auto& quests = QuestDataManager::Instance().GetQuestTypeListDics(m_questListType);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(quests.size()));
  RefreshTakeButton();
}

void QuestListView::OnItem(int32_t _index, QuestEntity& _item) {
  _item.Initialize(m_questListType, QuestDataManager::Instance().GetQuestTypeListDics(m_questListType).at(static_cast<size_t>(_index)));
}

void QuestListView::RefreshTakeButton() {
  const bool canTake = QuestDataManager::Instance().IsPossibleClearQuestList(m_questListType);
  m_activeRewardBtn->SetActive(canTake);
  m_deactiveRewardBtn->SetActive(!canTake);
}

void QuestListView::OnClick_TakeAll() { QuestDataManager::Instance().Send_QuestTakeAll(m_questListType); }

void QuestPopup::OnEnter() { Listen(ButtonBase<QuestListType>::OnClickEvent, &QuestPopup::OnTab); }

void QuestPopup::Initialize(QuestListType _listType) {
  m_listType = _listType;
  m_questCategory->InitializeTab(_listType);
  m_listView->Initialize(_listType);
}

// Shows what is known, and what the server says as soon as it has said it.
void QuestPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  Initialize(m_questCategory->GetLinked(_subIndex, QuestListType::QuestDaily));
  QuestDataManager::Instance().Send_QuestEnter();
}

void QuestPopup::OnTab(QuestListType _listType) {
  if (std::exchange(m_listType, _listType) != _listType) m_listView->Initialize(_listType);
}
