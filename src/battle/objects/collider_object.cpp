/*
 * Builds areas from the sizes in tables and keeps them relative to an owner. Their position is
 * reckoned from his feet at each call, so they follow him; he is held by a bare pointer and must
 * outlive them.
 */
#include "battle/objects/collider_object.hpp"

#include "base/utils_battle.hpp"

namespace {
bool IsPoint(Vector2 _size) { return std::fabs(_size.x) < 0.01f && std::fabs(_size.y) < 0.01f; }
}

ColliderObject::ColliderObject(const BattlePlace& _owner, const Shape& _shape, Vector2 _offset)
    : Owner(&_owner), Area(_shape), LocalPosition(_offset) {}

ColliderObject ColliderObject::Circle(const BattlePlace& _owner, float _radius, Vector2 _offset) {
  return {_owner, IsPoint({_radius, 0}) ? Shape::Point() : Shape::Circle(_radius), _offset};
}
ColliderObject ColliderObject::Box(const BattlePlace& _owner, Vector2 _size, Vector2 _offset) {
  // Shape::Box wants whole sides: half sides of {2, 1} become {4, 2}.
  return {_owner, IsPoint(_size) ? Shape::Point() : Shape::Box(_size * 2), _offset};
}
ColliderObject ColliderObject::Ellipse(const BattlePlace& _owner, Vector2 _radii, Vector2 _offset) {
  // Circle also turns tiny radii into a point.
  if (_radii.x == _radii.y || IsPoint(_radii)) return Circle(_owner, _radii.x, _offset);
  return {_owner, Shape::Polygon(UtilsBattle::GetEllipseColliderPoints(_radii)), _offset};
}
ColliderObject ColliderObject::Cone(const BattlePlace& _owner, float _radius, float _angle, Vector2 _offset) {
  return {_owner, Shape::Polygon(UtilsBattle::GetConeColliderPoints(_radius, _angle)), _offset};
}

Vector2 ColliderObject::Position() const { return Owner->RootPosition + LocalPosition; }
// Keeps only the offset: feet at {3, 0} and a position of {5, 1} store {2, 1}.
void ColliderObject::SetPosition(Vector2 _position) { LocalPosition = _position - Owner->RootPosition; }
