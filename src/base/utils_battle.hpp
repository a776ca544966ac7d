#pragma once
#include "base/big_integer.hpp"
#include "base/type_info.hpp"
#include "base/vector2.hpp"

#include <span>

// The arithmetic of battles. Positions, distances and rates pass through these, with the same result on every computer; that
// is why some angles are reckoned with a short pi.
namespace UtilsBattle {
// Halves go away from zero.
float RoundDotTwo(float _value);
float RoundDotThree(float _value);
double RoundDotTwo(double _value);
double RoundDotThree(double _value);
inline Vector2 RoundDotTwo(Vector2 _value) { return {RoundDotTwo(_value.x), RoundDotTwo(_value.y)}; }
inline Vector2 RoundDotThree(Vector2 _value) { return {RoundDotThree(_value.x), RoundDotThree(_value.y)}; }

// Reckoned in double and rounded once, since libraries differ in the last bit of their float versions.
float Sin(float _radians);
float Cos(float _radians);
float Atan2(float _y, float _x);

// Whole numbers of any size times a fraction, of which up to four decimals count; the rest of the product is cut off.
BigInteger Mult(const BigInteger& _value, float _factor);
BigInteger Mult(const BigInteger& _value, double _factor);

inline bool IsEquals(float _a, float _b) { return (_a > _b ? _a - _b : _b - _a) < 0.01f; }
inline bool IsEquals(double _a, double _b) { return (_a > _b ? _a - _b : _b - _a) < 0.01; }

// With two decimals.
float GetDistance(Vector2 _a, Vector2 _b);
inline float GetLength(Vector2 _vector) { return GetDistance(_vector, {}); }
Vector2 GetNormalizedDirection(Vector2 _from, Vector2 _to);  // nothing where both are the same point
bool IsInEllipse(Vector2 _point, Vector2 _center, Vector2 _radii);

// Degrees from straight up, clockwise, 0 to 360, with two decimals.
float GetAngle(Vector2 _direction);
Vector2 GetCirclePositionWithAngle(float _radius, float _angle);  // from straight up, but counter-clockwise

// Outlines of areas, made once for each size and shared for as long as the program runs.
std::span<const Vector2> GetEllipseColliderPoints(Vector2 _radii);
std::span<const Vector2> GetConeColliderPoints(float _radius, float _angle);  // opens upwards; 5 to 180 degrees

// Texts of tables. A part that is missing gives the default, one that is no number gives 0.
using Params = std::vector<std::string>;
Params SplitWithDelimiter_ReturnString(std::string_view _text, std::string_view _delimiter = "||");  // none for an empty text
std::vector<int32_t> SplitWithDelimiter_ReturnInt(std::string_view _text, std::string_view _delimiter = "||");
std::vector<float> SplitWithDelimiter_ReturnFloat(std::string_view _text, std::string_view _delimiter = "||");
int32_t ParseInt(const Params& _params, size_t _index, int32_t _default = 0);
float ParseFloat(const Params& _params, size_t _index, float _default = 0);
bool ParseBool(const Params& _params, size_t _index, bool _default = false);
int32_t ParseInt(std::string_view _text, int32_t _default = 0);
float ParseFloat(std::string_view _text, float _default = 0);

template <class T>
T ParseEnum(const Params& _params, size_t _index, T _default) {  // in any letter case; a name that is none gives the default
  const auto member = _index < _params.size() ? MembersOf(T{}).ValueOf(_params[_index], true) : std::nullopt;
  return member ? static_cast<T>(*member) : _default;
}
}
