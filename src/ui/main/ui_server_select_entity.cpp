#include "ui/main/ui_server_select_entity.hpp"

#include "base/markup.hpp"
#include "engine/ui/scroll_content.hpp"

REGISTER_ITEM(UIServerSelectEntity);

void UIServerSelectEntity::Initialize(const Share::Define::SArea& _area, Action<int32_t> _onClick) {
  m_area = _area.area;
  m_onClickCallback = std::move(_onClick);
  m_newIcon->SetActive(_area.badge == CommonBadgeType::New);
  m_hotIcon->SetActive(_area.badge == CommonBadgeType::Hot);
  m_areaName->SetLocaleKey(AreaNameKey(_area.area));
  m_nickname->SetCustomText(_area.player ? Literal(_area.player->nickname) : "");
}
