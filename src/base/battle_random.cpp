#include "base/battle_random.hpp"

#include "base/utils_battle.hpp"

#include <cmath>
#include <cstdlib>
#include <limits>

using UtilsBattle::RoundDotTwo;

namespace {
constexpr int32_t Largest = std::numeric_limits<int32_t>::max();

// Double precision rounded once gives the same sine and cosine with every library.
float Sin(float _angle) { return static_cast<float>(std::sin(static_cast<double>(_angle))); }
float Cos(float _angle) { return static_cast<float>(std::cos(static_cast<double>(_angle))); }
float FullTurn(float _share) { return _share * 3.1415927f * 2; }
}

// Knuth's subtractive generator, with its own distance between the two places.
BattleRandom::BattleRandom(int32_t _seed) {
  int32_t last = 161803398 - (_seed == std::numeric_limits<int32_t>::min() ? Largest : std::abs(_seed));
  m_table[55] = last;
  int32_t next = 1;
  for (size_t i = 1; i < 55; i++) {
    const size_t place = 21 * i % 55;
    m_table[place] = next;
    next = last - next;
    if (next < 0) next += Largest;
    last = m_table[place];
  }
  for (int round = 0; round < 4; round++) {
    for (size_t i = 1; i < 56; i++) {
      m_table[i] -= m_table[1 + (i + 30) % 55];
      if (m_table[i] < 0) m_table[i] += Largest;
    }
  }
}

int32_t BattleRandom::NextInteger() {
  if (++m_first == 56) m_first = 1;
  if (++m_second == 56) m_second = 1;
  int32_t& value = m_table[static_cast<size_t>(m_first)];
  value -= m_table[static_cast<size_t>(m_second)];
  if (value == Largest) value--;
  else if (value < 0) value += Largest;
  return value;
}

double BattleRandom::NextDouble() { return NextInteger() * (1.0 / Largest); }

float BattleRandom::GetRandomKeyValue() {
  m_count++;
  return static_cast<float>(NextDouble());
}

float BattleRandom::GetRandom(float _min, float _max) {
  return _min >= _max ? _min : RoundDotTwo(_min + (_max - _min) * GetRandomKeyValue());
}

int32_t BattleRandom::GetRandom(int32_t _min, int32_t _max) {
  if (_max <= _min) return _min;
  return static_cast<int32_t>(static_cast<float>(_min) + GetRandomKeyValue() * static_cast<float>(_max - _min));
}

Vector2 BattleRandom::GetRandom(Vector2 _min, Vector2 _max) {
  const float x = GetRandom(_min.x, _max.x);
  return {x, GetRandom(_min.y, _max.y)};
}

Vector2 BattleRandom::CalcRandomInsideCirclePoint(bool _randomRadius) {
  const float angle = FullTurn(GetRandomKeyValue());
  const float radius = _randomRadius ? std::sqrt(GetRandomKeyValue()) : 1;
  return {RoundDotTwo(Cos(angle) * radius), RoundDotTwo(Sin(angle) * radius)};
}

Vector2 BattleRandom::CalcRandomInsideCirclePointWithRadiusMinRatio(float _radiusMinRatio) {
  const float angle = FullTurn(GetRandomKeyValue());
  const float radius = std::sqrt(GetRandom(_radiusMinRatio, 1.0f));
  return {RoundDotTwo(radius * Cos(angle)), RoundDotTwo(radius * Sin(angle))};
}

Vector2 BattleRandom::GetRandomCircle(float _radius, bool _randomRadius) { return CalcRandomInsideCirclePoint(_randomRadius) * _radius; }
Vector2 BattleRandom::GetRandomCircle(float _radiusMin, float _radiusMax) {
  return CalcRandomInsideCirclePointWithRadiusMinRatio(_radiusMin / _radiusMax) * _radiusMax;
}
