#include "engine/ui/place.hpp"

#include <cstdlib>
#include <sstream>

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

TypeInfo Describe<Place>::Make() {
  TypeInfo type{.kind = TypeInfo::Custom, .name = "place"};
  type.toText = [](const void* _place) {
    std::ostringstream text;
    const Place& place = *static_cast<const Place*>(_place);
    for (const Span& span : {place.x, place.y}) text << span.pin << ' ' << span.before << ' ' << span.length << ' ' << span.after << ' ';
    return text.str();
  };
  type.fromText = [](std::string_view _text, void* _place) {
    const std::string text(_text);
    const char* rest = text.c_str();
    float numbers[8];
    for (float& number : numbers) {
      char* end;
      number = std::strtof(rest, &end);
      if (end == rest) return false;
      rest = end;
    }
    const auto span = [&](const float* _from) {
      return Span{static_cast<Span::Pin>(std::clamp(static_cast<int>(_from[0]), 0, 3)), _from[1], _from[2], _from[3]};
    };
    *static_cast<Place*>(_place) = {span(numbers), span(numbers + 4)};
    return true;
  };
  return type;
}
