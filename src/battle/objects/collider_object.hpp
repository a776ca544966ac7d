#pragma once
#include "engine/overlap/overlap_field.hpp"

// Where something stands on the battlefield.
struct BattlePlace {
  Vector2 RootPosition;  // its feet
  float Rotation = 0;    // degrees, counter-clockwise; only what flies turns
};

// An area that belongs to somebody on the battlefield and moves with him: its body, the range of a skill, the reach of a blow.
struct ColliderObject {
  ColliderObject() = default;
  ColliderObject(const BattlePlace& _owner, const Shape& _shape, Vector2 _offset);

  // Areas in the forms that tables know; sizes are radii, of a box half its sides. A cone opens upwards.
  static ColliderObject Circle(const BattlePlace& _owner, float _radius, Vector2 _offset = {});
  static ColliderObject Box(const BattlePlace& _owner, Vector2 _size, Vector2 _offset = {});
  static ColliderObject Ellipse(const BattlePlace& _owner, Vector2 _radii, Vector2 _offset = {});
  static ColliderObject Cone(const BattlePlace& _owner, float _radius, float _angle, Vector2 _offset = {});

  Vector2 Position() const;
  void SetPosition(Vector2 _position);
  void SetRotation(float _angle) { Rotation = 360 - _angle; }  // an angle as UtilsBattle::GetAngle gives it

  const BattlePlace* Owner = nullptr;
  Shape Area;
  Vector2 LocalPosition;
  float Rotation = 0;  // degrees, counter-clockwise
};
