#include "ui/progress/unlock_contents.hpp"

#include "balance/index/contents.hpp"
#include "core/screens.hpp"
#include "progress/quest_data_manager.hpp"

REGISTER(Component, UnlockContents);

void UnlockContents::OnEnabled() {
  Listen(QuestDataManager::OnImportQuestEvent, &UnlockContents::Refresh);
  Listen(QuestDataManager::OnChangeQuestEvent, &UnlockContents::OnChange);
  Refresh();
}

void UnlockContents::SetUnlockContents(ContentsType _contents) {
  m_contentsType = _contents;
  Refresh();
}

QuestUserData UnlockContents::Goal() const {
  const RowPtr<TableData_Contenttype> row = TableManager::Contents::GetContents(m_contentsType);
  return row ? QuestUserData(row->OpenKey) : QuestUserData();
}
bool UnlockContents::IsLockContents() const { return !Goal().IsPossibleClear(); }

void UnlockContents::Refresh() {
  const bool isLocked = IsLockContents();
  m_unlockObject->SetActive(!isLocked);
  m_lockObject->SetActive(isLocked);
}

void UnlockContents::OnClickUnlock() {
  if (IsLockContents()) Screens::Get().Toast(Goal().GetLocalize(), 2);
}
