#include "ui/common/buff_status_ui.hpp"

#include "battle/battle_manager.hpp"
#include "battle/objects/buff_container.hpp"

REGISTER(Component, BuffStatusIcon);
REGISTER(Component, BuffStatusUI);

void BuffStatusIcon::Show(const std::string& _icon, size_t _count) {
  GetNode().SetActive(true);
  if (m_icon != _icon) m_BuffIconImage->SetAtlas(AtlasType::UIICON, m_icon = _icon);
  if (std::exchange(m_count, _count) != _count) m_BuffCountText->SetCustomText(std::to_string(_count));
}

// Each keeps its place in the row until it ends; new ones come behind.
void BuffStatusUI::OnFixedStep() {
  std::map<int32_t, const BuffContainer*> active;
  if (const auto hero = BattleManager::Instance().field.GetPlayerUnitWithTeam(m_team))
    for (const auto& buffs : hero->Buffs.Containers())
      if (buffs->BuffCount_Enabled() > 0 && !buffs->Row.Icon.empty()) active[buffs->Row.ID] = buffs.get();
  std::erase_if(m_row, [&](int32_t _id) { return !active.contains(_id); });
  for (const auto& [id, _] : active)
    if (!std::ranges::count(m_row, id)) m_row.push_back(id);

  for (size_t i = 0; i < m_BuffIcons.size(); i++) {
    const BuffContainer* buffs = i < m_row.size() ? active[m_row[i]] : nullptr;
    if (buffs) m_BuffIcons[i]->Show(buffs->Row.Icon, buffs->BuffCount_Enabled());
    else m_BuffIcons[i]->GetNode().SetActive(false);
  }
}
