#pragma once
#include "engine/scene/component.hpp"

// Lays everything in the element on its node out on an ellipse that fills it: the first on the right, then counter-clockwise.
class CircleGrid : public Component {
 protected:
  void OnLateFrame() override;

  FIELDS(CircleGrid, Component);
};
