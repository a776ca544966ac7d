#include "ui/events/road_map_popup.hpp"

#include "balance/index/stages.hpp"
#include "growth/player_growth.hpp"
#include "net/account_data_manager.hpp"
#include "progress/quest_user_data.hpp"

REGISTER_ITEM(RoadMapItemEntity);
REGISTER(Component, RoadMapPopup);

namespace {
int32_t PresentChapter() { return TableManager::Stage::FindStageWithChapter(PlayerGrowth::Instance().state.stage.curstageid); }
bool IsLit(int32_t _chapter, size_t _step) {
  const auto row = TableManager::RoadMap::FindChapterRoadMapDetail(_chapter, static_cast<int32_t>(_step) + 1);
  return row && QuestUserData(row->Condition).IsPossibleClear();
}
}

void RoadMapItemEntity::Initialize(const TableData_Chapterroadmapdetail& _row) {
  const QuestUserData goal(_row.Condition);
  m_Title->SetCustomText(goal.GetLocalize());
  m_CompleteButton->SetActive(goal.IsPossibleClear());
}

void RoadMapPopup::OnEnter() { Listen(m_ScrollContent->eventItemUpdate, &RoadMapPopup::OnItem); }

void RoadMapPopup::Initialize_Linked(const List<int32_t>&) {
  m_hero->Initialize(PlayerProfileData(AccountDataManager::Instance().PlayerInformation()));
  InitializeChapterRoad(PresentChapter());
}

void RoadMapPopup::InitializeChapterRoad(int32_t _chapter) {
  const auto row = TableManager::RoadMap::FindChapterRoadMap(_chapter);
  if (!row) return;
  m_chapter = _chapter;
  m_Background->SetAtlas(AtlasType::UICONTENTS, row->ChapterResource);
  m_Dim->SetActive(_chapter > PresentChapter());
  size_t next = 0;
  for (size_t step = 0; step < m_lamps.size(); step++) {
    m_lamps[step]->SetActive(IsLit(_chapter, step));
    if (IsLit(_chapter, step)) next = std::min(step + 1, m_lamps.size() - 1);
  }
  m_Mascot->SetPlace(m_lamps[next]->GetPlace());
  m_ScrollContent->TryListUpdate(static_cast<int32_t>(m_lamps.size()));
}

void RoadMapPopup::OnItem(int32_t _index, RoadMapItemEntity& _item) {
  const auto row = TableManager::RoadMap::FindChapterRoadMapDetail(m_chapter, _index + 1);
  _item.GetNode().SetActive(bool(row));
  if (row) _item.Initialize(*row);
}
