#include "ui/common/buff_status_ui.hpp"

#include "battle/abilities/buff_container.hpp"
#include "battle/battle_manager.hpp"

REGISTER(Component, BuffStatusIcon);
REGISTER(Component, BuffStatusUI);

void BuffStatusIcon::Show(const std::string& _icon, size_t _count) {
  GetNode().SetActive(true);
  if (m_icon != _icon) m_BuffIconImage->SetAtlas(AtlasType::UIICON, m_icon = _icon);
  if (std::exchange(m_count, _count) != _count) m_BuffCountText->SetCustomText(std::to_string(_count));
}

void BuffStatusUI::OnFixedStep() {
  size_t shown = 0;
  if (const auto hero = BattleManager::Instance().field.GetPlayerUnitWithTeam(m_team))
    for (const auto& buffs : hero->Buffs.Containers())
      if (shown < m_BuffIcons.size() && buffs->BuffCount_Enabled() > 0 && !buffs->Row.Icon.empty())
        m_BuffIcons[shown++]->Show(buffs->Row.Icon, buffs->BuffCount_Enabled());
  for (; shown < m_BuffIcons.size(); shown++) m_BuffIcons[shown]->GetNode().SetActive(false);
}
