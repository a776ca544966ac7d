#pragma once
#include "base/object.hpp"

// A part of a battle that may end inside one of its own callbacks. From End on no reference finds it and no event reaches it;
// its memory lives until the battle frame is over.
class BattlePart : public Object {
 public:
  void End() { EndRefs(); }
};
