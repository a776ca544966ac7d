#include "engine/ui/place.hpp"

#include "base/numbers.hpp"

#include <algorithm>
#include <charconv>
#include <cmath>

std::pair<float, float> Span::In(float _parent) const {
  const float more = _parent - before - length - after;
  switch (pin) {
    case Middle: return {before + more / 2, length};
    case End: return {before + more, length};
    case Both: return {before, length + more};
    default: return {before, length};
  }
}

void Span::SetLength(float _length) {
  const float more = _length - length;
  length = _length;
  if (pin == Begin || pin == Both) after -= more;
  else if (pin == End) before -= more;
  else before -= more / 2, after -= more / 2;
}

Rect Place::In(Vector2 _parent) const {
  const auto [left, width] = x.In(_parent.x);
  const auto [top, height] = y.In(_parent.y);
  return {left, top, width, height};
}

size_t ReadNumbers(std::string_view _text, std::span<float> _numbers) {
  for (size_t i = 0; i < _numbers.size(); i++) {
    _text.remove_prefix(std::min(_text.find_first_not_of(" \t\n\r"), _text.size()));
    float number;
    const auto [end, error] = std::from_chars(_text.begin(), _text.end(), number);
    if (error != std::errc() || !std::isfinite(number)) return i;
    _numbers[i] = number;
    _text.remove_prefix(static_cast<size_t>(end - _text.begin()));
  }
  return _numbers.size();
}

TypeInfo Describe<Place>::Make() {
  TypeInfo type{.kind = TypeInfo::Custom, .name = "place"};
  type.toText = [](const void* _place) {
    std::string text;
    const Place& place = *static_cast<const Place*>(_place);
    for (const Span& span : {place.x, place.y}) {
      text += std::to_string(span.pin);
      for (const float number : {span.before, span.length, span.after}) (text += ' ') += GeneralText(number);
      text += ' ';
    }
    return text;
  };
  type.fromText = [](std::string_view _text, void* _place) {
    float numbers[8];
    if (ReadNumbers(_text, numbers) < std::size(numbers)) return false;
    const auto span = [&](const float* _from) {
      return Span{static_cast<Span::Pin>(std::clamp(static_cast<int>(_from[0]), 0, 3)), _from[1], _from[2], _from[3]};
    };
    *static_cast<Place*>(_place) = {span(numbers), span(numbers + 4)};
    return true;
  };
  return type;
}
