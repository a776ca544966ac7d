#pragma once
#include "base/action.hpp"
#include "core/reach.hpp"

// What modes ask of the picture of the fight. Everything else it reads from the mode by itself, each frame.
class Hud : public Reach<Hud> {
 public:
  virtual ~Hud() = default;
  virtual void LeaveFight(Action<> _whenDark) { _whenDark(); }  // the old fight vanishes, then the next one may begin
};
