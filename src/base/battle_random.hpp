#pragma once
#include "base/vector2.hpp"

#include <array>
#include <cstdint>

// Everything that decides a battle or its rewards is drawn from here: client and server draw the same values from the same
// seed. So the order of draws is part of the rules; looks and sounds use AnyRandom.
class BattleRandom {
 public:
  explicit BattleRandom(int32_t _seed);

  int32_t NextInteger();  // 0 to 2147483646
  double NextDouble();    // 0 up to, not including, 1

  // What battles draw. An empty range gives its lower end and draws nothing.
  float GetRandomKeyValue();  // 0 to 1, both included
  float GetRandom(float _min, float _max);
  int32_t GetRandom(int32_t _min, int32_t _max);
  Vector2 GetRandom(Vector2 _min, Vector2 _max);
  Vector2 CalcRandomInsideCirclePoint(bool _randomRadius);  // on the unit circle, or anywhere in it
  Vector2 CalcRandomInsideCirclePointWithRadiusMinRatio(float _radiusMinRatio);
  Vector2 GetRandomCircle(float _radius, bool _randomRadius);
  Vector2 GetRandomCircle(float _radiusMin, float _radiusMax);

  int32_t Count() const { return m_count; }  // draws of battle values so far

 private:
  std::array<int32_t, 56> m_table{};
  int m_first = 0;
  int m_second = 21;
  int32_t m_count = 0;
};
