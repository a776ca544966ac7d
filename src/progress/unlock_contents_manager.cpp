#include "progress/unlock_contents_manager.hpp"

#include "balance/index/contents.hpp"
#include "battle/battle_manager.hpp"
#include "core/screens.hpp"
#include "progress/quest_user_data.hpp"

bool UnlockContentsManager::IsOpen(ContentsType _contents) {
  const RowPtr<TableData_Contenttype> row = TableManager::Contents::GetContents(_contents);
  return !row || QuestUserData(row->OpenKey).IsPossibleClear();
}

void UnlockContentsManager::InitializePreload() {
  m_known.clear();
  for (const TableData_Contenttype& row : TableManager::Contents::GetContentsList())
    if (IsOpen(row.ContentsType)) m_known.insert(row.ContentsType);
  m_isReady = true;
}

void UnlockContentsManager::CheckUnlockContents() {
  if (!m_isReady || !BattleManager::Instance().IsStageMode()) return;
  for (const TableData_Contenttype& row : TableManager::Contents::GetContentsList())
    if (!m_known.contains(row.ContentsType) && IsOpen(row.ContentsType)) {
      m_known.insert(row.ContentsType);
      unlocked.push_back(row.ContentsType);
    }
  if (!unlocked.empty()) Screens::Get().Open("UnlockContentsMessagePopup", GuiLayer::Layer3);
}
