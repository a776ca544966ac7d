#include "base/utils_battle.hpp"

#include <cmath>

namespace {
// Multiply, split, add one where the fraction is a half or more, divide: each step rounds to the type, and that is the rule.
template <class T>
T Round(T _value, T _scale, T _largest) {
  if (!(std::fabs(_value) < _largest)) return _value;
  T whole;
  const T fraction = std::modf(_value * _scale, &whole);
  if (std::fabs(fraction) >= static_cast<T>(0.5)) whole += std::copysign(static_cast<T>(1), fraction);
  return whole / _scale;
}
}

float UtilsBattle::RoundDotTwo(float _value) { return ::Round(_value, 100.0f, 1e8f); }
float UtilsBattle::RoundDotThree(float _value) { return ::Round(_value, 1000.0f, 1e8f); }
double UtilsBattle::RoundDotTwo(double _value) { return ::Round(_value, 100.0, 1e16); }
double UtilsBattle::RoundDotThree(double _value) { return ::Round(_value, 1000.0, 1e16); }
