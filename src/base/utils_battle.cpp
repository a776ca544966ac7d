/*
 * Rounds, measures and splits for battles. Angles and positions go through the same rounding
 * helpers at fixed steps, so moving a rounding changes results. The outlines of ellipses and cones
 * are built from those helpers on first demand and kept in static maps. The parsing functions
 * split a text of a table into parts and turn each into a number or a bool.
 */
#include "base/utils_battle.hpp"

#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"

#include <cmath>

namespace {
constexpr float ShortPi = 3.14f;
constexpr float RadiansOfDegree = 0.017453292f;

// Multiply, split, add one where the fraction is a half or more, divide: each step rounds to the type, and that is the rule.
template <class T>
T Round(T _value, T _scale, T _largest) {
  constexpr T endOfFractions = 9007199254740992;  // from there on all numbers are whole
  // Written as a negation so that NaN, too, comes back unchanged along with numbers that are too
  // large.
  if (!(std::fabs(_value) < _largest)) return _value;
  const T scaled = _value * _scale;
  // Leaving here also keeps the cast below within the range of int64_t, since a large double times
  // the scale could exceed it.
  if (std::fabs(scaled) >= endOfFractions) return scaled / _scale;
  // As std::modf does, below zero a whole part of nothing included, but without a call: fights round all the time.
  T whole = std::copysign(static_cast<T>(static_cast<int64_t>(scaled)), scaled);
  const T fraction = scaled - whole;
  // The fraction has the sign of the value, so halves move away from zero: 0.125 with scale 100 is
  // 12.5, becomes 13 and gives 0.13, and -0.125 gives -0.13.
  if (std::fabs(fraction) >= static_cast<T>(0.5)) whole += std::copysign(static_cast<T>(1), fraction);
  return whole / _scale;
}

float Length(Vector2 _vector) { return std::sqrt(_vector.y * _vector.y + _vector.x * _vector.x); }

using Outlines = std::map<std::pair<float, float>, std::vector<Vector2>>;

// Eight points, 45 degrees apart, clockwise from the top because the sine goes to x. The angle is
// rounded before use: 45 degrees are 0.79 radians here.
std::vector<Vector2> EllipsePoints(Vector2 _radii) {
  std::vector<Vector2> points;
  for (int i = 0; i < 8; i++) {
    const float angle = UtilsBattle::RoundDotTwo(static_cast<float>(i) / 8 * 360 * RadiansOfDegree);
    points.push_back(UtilsBattle::RoundDotTwo(Vector2{UtilsBattle::Sin(angle) * _radii.x, UtilsBattle::Cos(angle) * _radii.y}));
  }
  return points;
}

std::vector<Vector2> ConePoints(float _radius, float _angle) {
  using UtilsBattle::GetCirclePositionWithAngle;
  // The outline starts with one edge, the tip at the origin and the other edge; the arc then leads
  // back towards the first.
  std::vector<Vector2> points{
      GetCirclePositionWithAngle(_radius, _angle * 0.5f), {}, GetCirclePositionWithAngle(_radius, 360 - _angle * 0.5f)};
  // One point on the arc for each full 15 degrees. A cone of 60 degrees has edges at 30 and 330,
  // and 4 points in steps of 12: 342, 354, 6 and 18. Dividing by count + 1 stops the arc one step
  // short of the first edge.
  const int count = static_cast<int>(_angle / 15);
  const float step = UtilsBattle::RoundDotTwo(_angle / static_cast<float>(count + 1));
  float angle = -_angle * 0.5f;
  for (int i = 0; i < count; i++) {
    angle += step;
    points.push_back(GetCirclePositionWithAngle(_radius, angle < 0 ? angle + 360 : angle));
  }
  return points;
}
}

namespace UtilsBattle {
float RoundDotTwo(float _value) { return ::Round(_value, 100.0f, 1e8f); }
float RoundDotThree(float _value) { return ::Round(_value, 1000.0f, 1e8f); }
double RoundDotTwo(double _value) { return ::Round(_value, 100.0, 1e16); }
double RoundDotThree(double _value) { return ::Round(_value, 1000.0, 1e16); }

float Sin(float _radians) { return static_cast<float>(std::sin(static_cast<double>(_radians))); }
float Cos(float _radians) { return static_cast<float>(std::cos(static_cast<double>(_radians))); }
float Atan2(float _y, float _x) { return static_cast<float>(std::atan2(static_cast<double>(_y), static_cast<double>(_x))); }

BigInteger Mult(const BigInteger& _value, float _factor) { return BigintegerManager::BigIntegerFloatMultiply(_value, _factor); }
BigInteger Mult(const BigInteger& _value, double _factor) { return BigintegerManager::BigIntegerDoubleMultiply(_value, _factor); }

float GetDistance(Vector2 _a, Vector2 _b) { return RoundDotTwo(Length(_a - _b)); }

Vector2 GetNormalizedDirection(Vector2 _from, Vector2 _to) {
  const Vector2 way = _to - _from;
  const float length = Length(way);
  // The threshold keeps a length of zero, or nearly so, from becoming a divisor.
  return length > 0.00001f ? way / length : Vector2{};
}

bool IsInEllipse(Vector2 _point, Vector2 _center, Vector2 _radii) {
  const Vector2 from = _point - _center;
  // The outline itself counts as inside. With a radius of 0 the quotient is infinite or NaN, so no
  // point is inside.
  return from.x * from.x / (_radii.x * _radii.x) + from.y * from.y / (_radii.y * _radii.y) <= 1;
}

float GetAngle(Vector2 _direction) {
  // x comes before y, which measures from straight up. The short pi shows in the result: straight
  // right gives 90.05, not 90.
  const float angle = Atan2(_direction.x, _direction.y) / ShortPi * 180;
  return RoundDotTwo(angle < 0 ? angle + 360 : angle);
}

Vector2 GetCirclePositionWithAngle(float _radius, float _angle) {
  float angle = _angle + 90;
  if (angle > 360) angle -= 360;
  // The share of a circle is rounded to hundredths, so directions come in steps of 3.6 degrees: 10
  // degrees become 100 / 360, rounded to 0.28, the same as 11.
  const float turn = RoundDotTwo(angle / 360) * ShortPi * 2;
  return RoundDotTwo(Vector2{Cos(turn) * _radius, Sin(turn) * _radius});
}

std::span<const Vector2> GetEllipseColliderPoints(Vector2 _radii) {
  static Outlines outlines;
  // A std::map never moves its elements, so spans handed out earlier stay valid while new sizes
  // are added. A filled outline must not be changed.
  std::vector<Vector2>& points = outlines[{_radii.x, _radii.y}];
  if (points.empty()) points = EllipsePoints(_radii);
  return points;
}

std::span<const Vector2> GetConeColliderPoints(float _radius, float _angle) {
  static Outlines outlines;
  // Clamped before the lookup, so 200 and 180 degrees share one outline. Below 15 degrees only the
  // two edges and the tip remain.
  const float angle = std::clamp(_angle, 5.f, 180.f);
  std::vector<Vector2>& points = outlines[{_radius, angle}];
  if (points.empty()) points = ConePoints(_radius, angle);
  return points;
}

Params SplitWithDelimiter_ReturnString(std::string_view _text, std::string_view _delimiter) {
  Params parts;
  if (_text.empty()) return parts;
  // Empty parts are kept, so that places still match: "a||" gives "a" and an empty text. The
  // delimiter must not be empty, for it would be found at 0 forever.
  for (size_t end; (end = _text.find(_delimiter)) != std::string_view::npos; _text.remove_prefix(end + _delimiter.size()))
    parts.emplace_back(_text.substr(0, end));
  parts.emplace_back(_text);
  return parts;
}
std::vector<int32_t> SplitWithDelimiter_ReturnInt(std::string_view _text, std::string_view _delimiter) {
  std::vector<int32_t> numbers;
  for (const std::string& part : SplitWithDelimiter_ReturnString(_text, _delimiter)) numbers.push_back(ParseInt(part));
  return numbers;
}
std::vector<float> SplitWithDelimiter_ReturnFloat(std::string_view _text, std::string_view _delimiter) {
  std::vector<float> numbers;
  for (const std::string& part : SplitWithDelimiter_ReturnString(_text, _delimiter)) numbers.push_back(ParseFloat(part));
  return numbers;
}

int32_t ParseInt(std::string_view _text, int32_t _default) { return ParseNumber<int32_t>(_text).value_or(_default); }
float ParseFloat(std::string_view _text, float _default) { return ParseNumber<float>(_text).value_or(_default); }
int32_t ParseInt(const Params& _params, size_t _index, int32_t _default) {
  // The default is not handed on to the inner call, which therefore falls back to 0 for a part
  // that is no number.
  return _index < _params.size() ? ParseInt(_params[_index]) : _default;
}
float ParseFloat(const Params& _params, size_t _index, float _default) {
  return _index < _params.size() ? ParseFloat(_params[_index]) : _default;
}
bool ParseBool(const Params& _params, size_t _index, bool _default) {
  return _index < _params.size() ? FromText<bool>(_params[_index]).value_or(false) : _default;
}
}
