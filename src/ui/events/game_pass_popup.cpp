#include "ui/events/game_pass_popup.hpp"

#include "balance/index/passes.hpp"
#include "progress/red_dot_manager.hpp"
#include "ui/progress/red_dot.hpp"

REGISTER_ITEM(GamePassSubTabEntity);
REGISTER_ITEM(GamePassTabEntity);
REGISTER(Component, GamePassPopup);

RED_DOT(RedDotGamePass, QUEST, GamePassManager::Instance().IsPassTotalRedDotEnable());

namespace {
GamePassManager& Passes() { return GamePassManager::Instance(); }

std::vector<int32_t> PassesOfGroup(int32_t _group) {
  std::vector<int32_t> passes;
  for (const TableData_Passbase& row : TableManager::GamePass::GetAllBaseList())
    if (row.Group == _group && Passes().GetPass(row.ID)) passes.push_back(row.ID);
  return passes;
}
}

void GamePassSubTabEntity::Initialize(int32_t _id, const std::string& _nameKey, bool _isSelected, bool _hasRedDot,
                                      Action<int32_t> _onClick) {
  m_ID = _id;
  m_onClick = std::move(_onClick);
  for (const Ref<LocalizeString>& name : {m_SelectedText, m_UnselectedText}) name->SetLocaleKey(_nameKey);
  m_Selected->SetActive(_isSelected);
  m_Unselected->SetActive(!_isSelected);
  m_RedDot->SetActive(_hasRedDot);
}
void GamePassTabEntity::SetBadge(const std::string& _icon) {
  m_BadgeImage->GetNode().SetActive(!_icon.empty());
  m_BadgeImage->SetAtlas(AtlasType::UIICON, _icon);
}

void GamePassPopup::OnEnter() {
  Listen(m_ScrollContentTab->eventItemUpdate, &GamePassPopup::OnGroup);
  Listen(m_ScrollContentSubTab->eventItemUpdate, &GamePassPopup::OnPass);
  Listen(GamePassManager::OnImportEvent, &GamePassPopup::Refresh);
  Listen(GamePassMainEntity::OnChangeEvent, &GamePassPopup::Refresh);
}
void GamePassPopup::OnLeave() { RedDotManager::Instance().Refresh(RedDotType::QUEST); }

void GamePassPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  m_CurrentGroupID = m_CurrentBaseID = 0;
  Refresh();
  if (!_subIndex.empty() && Passes().GetPass(_subIndex[0])) SelectPass(_subIndex[0]);
}

void GamePassPopup::Refresh() {
  m_groups.clear();
  for (const int32_t group : Passes().GroupIDList())
    if (!PassesOfGroup(group).empty()) m_groups.push_back(group);
  m_CurrentMainEntity->GetNode().SetActive(!m_groups.empty());
  if (m_groups.empty()) {
    m_ScrollContentTab->TryListUpdate(0);
    m_ScrollContentSubTab->TryListUpdate(0);
  } else if (!Passes().GetPass(m_CurrentBaseID)) {
    SelectGroup(m_groups[0]);
  } else {
    m_CurrentMainEntity->Initialize(m_CurrentBaseID);
    m_ScrollContentTab->TryListUpdate(static_cast<int32_t>(m_groups.size()));
    m_ScrollContentSubTab->TryListUpdate(static_cast<int32_t>(m_passes.size()));
  }
}

// Shows the first pass of the group in which something is left to do.
void GamePassPopup::SelectGroup(int32_t _id) {
  const std::vector<int32_t> passes = PassesOfGroup(_id);
  const auto open = std::ranges::find_if_not(passes, [](int32_t _pass) { return Passes().IsPassCompleteAll(_pass); });
  SelectPass(open == passes.end() ? passes.back() : *open);
}

void GamePassPopup::SelectPass(int32_t _id) {
  if (std::exchange(m_CurrentBaseID, _id) != _id) m_page->Play();
  m_CurrentGroupID = TableManager::GamePass::FindBaseWithBaseID(_id)->Group;
  m_passes = PassesOfGroup(m_CurrentGroupID);
  Refresh();
  m_CurrentMainEntity->Select();
}

void GamePassPopup::OnGroup(int32_t _index, GamePassTabEntity& _item) {
  const int32_t id = m_groups[static_cast<size_t>(_index)];
  const auto row = TableManager::GamePass::FindGroupWithGroupID(id);
  _item.Initialize(id, row->Name, id == m_CurrentGroupID, Passes().IsGroupRedDotEnable(id), {this, &GamePassPopup::SelectGroup});
  _item.SetBadge(row->Badge);
}
void GamePassPopup::OnPass(int32_t _index, GamePassSubTabEntity& _item) {
  const int32_t id = m_passes[static_cast<size_t>(_index)];
  _item.Initialize(id, TableManager::GamePass::FindBaseWithBaseID(id)->Name, id == m_CurrentBaseID, Passes().IsPassRedDotEnable(id),
                   {this, &GamePassPopup::SelectPass});
}
