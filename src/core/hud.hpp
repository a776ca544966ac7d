#pragma once
#include "core/reach.hpp"

// Values that the main screen shows while a mode runs. The mode knows them; the screen only shows them.
class Hud : public Reach<Hud> {
 public:
  virtual ~Hud() = default;
};
