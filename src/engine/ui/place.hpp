#pragma once
#include "base/geometry.hpp"
#include "base/type_info.hpp"

#include <span>

// One axis of a place: what an element keeps when its parent is larger or smaller than drawn.
struct Span {
  enum Pin { Begin, Middle, End, Both };
  Pin pin = Both;
  float before = 0, length = 0, after = 0;  // as drawn

  std::pair<float, float> In(float _parent) const;  // begin and length
  void SetLength(float _length);                    // the sides that are not pinned move
  bool operator==(const Span&) const = default;
};

// Where an element lies in its parent.
struct Place {
  Span x, y;
  Rect In(Vector2 _parent) const;
  static Place At(const Rect& _place) { return {{Span::Begin, _place.x, _place.w, 0}, {Span::Begin, _place.y, _place.h, 0}}; }
  bool operator==(const Place&) const = default;
};

// Numbers with blanks between them. Those that the text lacks stay as they are; returns how many it has.
size_t ReadNumbers(std::string_view _text, std::span<float> _numbers);

// Its text: pin, before, length and after of both axes. Layout files say the same in a kinder way.
template <>
struct Describe<Place> {
  static TypeInfo Make();
};
