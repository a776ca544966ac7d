#pragma once
#include "base/vector2.hpp"
#include "engine/scene/component.hpp"

// Swells a picture slowly and lets it shrink again, so that it seems to breathe. It also fills canvases higher than drawn.
class UIResolutionScale : public Component {
 protected:
  void OnFrame() override;

 private:
  float m_startup = 0;
  bool m_isGrowing = true;

  FIELDS(UIResolutionScale, Component, (Vector2, m_defaultSize, 1280, 720) (float, m_scaleTime, 10));
};
