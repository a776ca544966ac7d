#pragma once
#include "base/vector2.hpp"

#include <cstdint>
#include <span>
#include <vector>

// An area around its own middle: a circle, a box or any outline. A circle without radius is a point.
class Shape {
 public:
  static Shape Point() { return {}; }
  static Shape Circle(float _radius);
  static Shape Box(Vector2 _size);
  // The corners in order around it, at least three. Shapes share them, so they must outlive all of these shapes.
  static Shape Polygon(std::span<const Vector2> _corners);

 private:
  friend class OverlapField;
  float m_radius = 0;
  Vector2 m_size;
  std::span<const Vector2> m_corners;
};

// Tells whom an area reaches. Who can be hit stands where the last refresh put it, the asked area where it is now, so that a
// hit never depends on who moved first. Areas that touch overlap. Same numbers, same answer, in every build.
//
// A refresh is Clear, then Add for each; a newcomer is met from then on.
class OverlapField {
 public:
  using Owner = uint32_t;
  void Clear();
  void Add(Owner _owner, int _layer, const Shape& _shape, Vector2 _position, float _degrees = 0);  // layer 0 to 31

  // The owners on the layers of the mask, once for each area of theirs, in no order that anything may rely on. The list stays
  // until the next question.
  const std::vector<Owner>& Find(const Shape& _shape, Vector2 _position, float _degrees, uint32_t _layerMask) const;

 private:
  struct Area {
    Vector2 middle;
    float reach = 0;                            // nothing of it is farther from the middle
    uint32_t firstCorner = 0, cornerCount = 0;  // a circle has none
  };
  struct Target {
    Area area;
    uint32_t layerBit = 0;
    Owner owner = 0;
  };
  static Area Place(const Shape& _shape, Vector2 _position, float _degrees, std::vector<Vector2>& _corners);
  static std::span<const Vector2> Corners(const Area& _area, const std::vector<Vector2>& _all) {
    return {_all.data() + _area.firstCorner, _area.cornerCount};
  }

  std::vector<Target> m_targets;
  std::vector<Vector2> m_corners;  // of all targets
  mutable std::vector<Vector2> m_asked;
  mutable std::vector<Owner> m_found;
};
