#pragma once
#include "engine/scene/component.hpp"

// The scene of the game itself: what follows the title.
class MainSceneInitializer : public Component {
 private:
  void OnCreated() override;

  FIELDS(MainSceneInitializer, Component);
};
