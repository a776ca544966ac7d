/*
 * A pair of floats that is calculated part by part; the assigning operators build on the plain
 * ones.
 */
#pragma once

// A point, a direction or a size.
struct Vector2 {
  float x = 0;
  float y = 0;
  Vector2 operator+(Vector2 _other) const { return {x + _other.x, y + _other.y}; }
  Vector2 operator-(Vector2 _other) const { return {x - _other.x, y - _other.y}; }
  Vector2 operator-() const { return {-x, -y}; }
  Vector2 operator*(float _factor) const { return {x * _factor, y * _factor}; }
  // Dividing by 0 is not caught here, so callers check the divisor first, as
  // GetNormalizedDirection does.
  Vector2 operator/(float _factor) const { return {x / _factor, y / _factor}; }
  Vector2& operator+=(Vector2 _other) { return *this = *this + _other; }
  Vector2& operator-=(Vector2 _other) { return *this = *this - _other; }
  // Exact, without tolerance.
  bool operator==(const Vector2&) const = default;
};
