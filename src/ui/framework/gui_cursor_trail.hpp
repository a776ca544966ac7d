#pragma once
#include "engine/ui/template.hpp"
#include "engine/ui/ui_particle_controller.hpp"

// A small light under every finger that comes down, over all screens. Each takes itself away.
class GuiCursorTrail : public Component {
 private:
  void OnFrame() override;
  void Shine(Vector2 _pixel);

  FIELDS(GuiCursorTrail, Component, (Ref<Template>, m_touchParticle));
};
