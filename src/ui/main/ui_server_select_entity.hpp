#pragma once
#include "base/action.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "net/protocol/player_states.hpp"

inline std::string AreaNameKey(int32_t _area) { return "ui_area_name_" + std::to_string(_area); }

// One area, with the name of the player's character there.
class UIServerSelectEntity : public Component {
 public:
  void Initialize(const Share::Define::SArea& _area, Action<int32_t> _onClick);

 private:
  void OnClick() { m_onClickCallback(m_area); }

  int32_t m_area = 0;
  Action<int32_t> m_onClickCallback;

  FIELDS(UIServerSelectEntity, Component, (Ref<AtlasImage>, m_newIcon) (Ref<AtlasImage>, m_hotIcon) (Ref<LocalizeString>, m_areaName)
    (Ref<LocalizeString>, m_nickname));
  METHODS((OnClick));
};
