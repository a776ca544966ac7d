#pragma once
#include "balance/wealth_value.hpp"
#include "base/vector2.hpp"

// A reward that falls out of a monster, lies there for a moment and flies to the hero. Only to look at: the player has it
// already.
class GoodsObject {
 public:
  GoodsObject(const WealthValue& _reward, Vector2 _position);
  bool Update(Vector2 _hero, float _seconds);  // false when it has arrived

  WealthValue Reward;
  Vector2 Position;
  float Scale = 1;  // smaller on the last bit of the way

 private:
  Vector2 m_from, m_dropPoint;
  float m_time = 0, m_speed = 0;
};
