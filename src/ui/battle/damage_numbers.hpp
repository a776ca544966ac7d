#pragma once
#include "base/big_integer.hpp"
#include "battle/basics/enums.hpp"
#include "ui/battle/battle_marks.hpp"

// What a blow or a healing amounts to: it pops up over whoever gets it, rises and fades. None lies on another one.
class DamageNumbers {
 public:
  void KeepClear(const Rect& _face) { m_face = _face; }  // of the hero, y up: whatever begins from now on passes beside it
  void Add(const BigInteger& _amount, DamageMarkerFontType _font, Vector2 _place);
  void Update(float _seconds);
  void Clear() { m_numbers.clear(); }
  void Draw(WorldPainter& _world) const;
  std::vector<Rect> Places() const;  // y up, from the lower left corner; without those that are fading

 private:
  struct Number {
    std::string text;
    DamageMarkerFontType font;
    Vector2 place, size;
    float age = 0, left = 0;     // seconds
    float wait = 0;              // until others have made room
    float lift = 0, lifted = 0;  // makes room for those that come after it: so much, and so much of that by now

    bool IsCritical() const { return font == DamageMarkerFontType::Critical || font == DamageMarkerFontType::Critical_Pink; }
    float Height() const;  // of its letters
    float Risen() const;
    float Goal() const { return place.y + Risen() + lift; }
    float Shown() const { return place.y + Risen() + lifted; }
    float Line(const Number& _other) const { return (size.y + _other.size.y) / 2; }
    bool IsInColumnOf(const Number& _other) const;
    bool IsVisible() const { return age >= wait; }
  };
  void MakeRoom(Number& _newest);
  void PassBeside(Number& _newest) const;

  Rect m_face;
  std::vector<Number> m_numbers;
};
