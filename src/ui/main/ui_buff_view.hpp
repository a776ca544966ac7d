#pragma once
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "net/protocol/meta_states.hpp"
#include "ui/framework/tooltip_data.hpp"

// A running boost and the time that it has left. One that never ends shows no time.
class UIBuffViewIcon : public Component {
 public:
  void Show(const SStatusIncreaseBoost& _boost, double _secondsLeft);

 private:
  int32_t m_tableID = 0;

  FIELDS(UIBuffViewIcon, Component, (Ref<AtlasImage>, m_icon) (Ref<AtlasImage>, m_background) (Ref<LocalizeString>, m_time)
    (Ref<TooltipData_TitleDescription>, m_data));
};

class UIBuffViewParent : public Component {
 private:
  void OnFixedStep() override;

  FIELDS(UIBuffViewParent, Component, (List<Ref<UIBuffViewIcon>>, m_iconlist));
};

std::string BoostTime(double _seconds);  // 59:59, 1:0:5
