#include "ui/main/main_event_icon_grid.hpp"

#include "balance/index/contents.hpp"
#include "battle/battle_manager.hpp"
#include "progress/running_events.hpp"
#include "ui/common/linked_manager.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, MainEventIconEntity);
REGISTER(Component, MainEventIconGrid);

namespace {
// Some events are there for good, others come and go. Without a screen there is nothing to press for.
bool IsShown(const TableData_Mainvieweventlist& _row) {
  const auto link = TableManager::Linked::FindLinkedWithID(_row.ShortCut);
  if (_row.PeriodType == PeriodType::None || !link || !GuiManager::IsKnown(link->UiName)) return false;
  const RunningEvents::IsRunning isRunning = RunningEvents::Find(_row.EventType);
  return isRunning ? isRunning(_row.UniqueID) : _row.PeriodType == PeriodType::Fix;
}
}

void MainEventIconGrid::OnEnabled() {
  Listen(RunningEvents::OnChangeEvent, &MainEventIconGrid::Initialize);
  Start(Watch());
}

Routine MainEventIconGrid::Watch() {
  for (;;) {
    Initialize();
    co_await Seconds(60);
  }
}

void MainEventIconGrid::Initialize() {
  size_t shown = 0;
  if (BattleManager::Instance().IsStageMode())
    for (const auto& row : TableManager::Event::GetAllMainViewEventList())
      if (shown < m_EventIconList.size() && IsShown(row)) m_EventIconList[shown++]->Initialize(row);
  m_RectTransform->SetWidth(50 + 75 * static_cast<float>(shown));
  for (; shown < m_EventIconList.size(); shown++) m_EventIconList[shown]->GetNode().SetActive(false);
}

void MainEventIconEntity::Initialize(const TableData_Mainvieweventlist& _row) {
  GetNode().SetActive(true);
  if (std::exchange(m_id, _row.ID) == _row.ID) return;
  m_EventLinkID = _row.ShortCut;
  m_TitleText->SetLocaleKey(_row.TitleName);
  m_Icon->SetAtlas(AtlasType::UIICON, _row.Icon);
  m_badge.Show(*m_RedDot, _row);
}

void MainEventIconEntity::OnClick() { LinkedManager::Linked(m_EventLinkID); }
