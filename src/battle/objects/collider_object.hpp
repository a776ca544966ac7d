#pragma once
#include "engine/overlap/overlap_field.hpp"

class BattleObjectBase;

// An area that belongs to a battle object and moves with it: its body, the range of a skill, the reach of a blow.
struct ColliderObject {
  ColliderObject() = default;
  ColliderObject(const BattleObjectBase& _owner, const Shape& _shape, Vector2 _offset);

  // Areas in the forms that tables know; sizes are radii, of a box half its sides. A cone opens upwards.
  static ColliderObject Circle(const BattleObjectBase& _owner, float _radius, Vector2 _offset = {});
  static ColliderObject Box(const BattleObjectBase& _owner, Vector2 _size, Vector2 _offset = {});
  static ColliderObject Ellipse(const BattleObjectBase& _owner, Vector2 _radii, Vector2 _offset = {});
  static ColliderObject Cone(const BattleObjectBase& _owner, float _radius, float _angle, Vector2 _offset = {});

  Vector2 Position() const;
  void SetPosition(Vector2 _position);
  void SetRotation(float _angle) { Rotation = 360 - _angle; }  // an angle as UtilsBattle::GetAngle gives it

  const BattleObjectBase* Owner = nullptr;
  Shape Area;
  Vector2 LocalPosition;
  float Rotation = 0;  // degrees, counter-clockwise
};
