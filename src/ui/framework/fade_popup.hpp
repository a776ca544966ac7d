#pragma once
#include "base/action.hpp"
#include "engine/ui/atlas_image.hpp"
#include "ui/framework/gui_base.hpp"

// Darkness that comes and goes, so that nobody sees what happens in between. The back key cannot end it.
class FadePopup : public GuiBase {
 public:
  void Initialize(float _time, float _delay, Action<> _onDark);  // seconds for coming and going together, and of darkness
  void OnExit() override {}

 private:
  Routine Fade(float _half, float _delay, Action<> _onDark);

  RoutineHandle m_fade;

  FIELDS(FadePopup, GuiBase, (Ref<AtlasImage>, m_image));
};
