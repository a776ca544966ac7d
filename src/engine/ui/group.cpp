#include "engine/ui/group.hpp"

REGISTER(Component, Row);
REGISTER(Component, Column);
REGISTER(Component, Grid);

namespace {
template <class Line>
Vector2 SizeOf(const Line& _line, float _gap) {
  Vector2 size{-_gap, 0};
  for (const auto& item : _line) size = {size.x + item.area.w + _gap, std::max(size.y, item.area.h)};
  return size;
}
}

float Group::Share(const char* _middle, const char* _end) const {
  return m_align.find(_middle) != std::string::npos ? .5f : m_align.find(_end) != std::string::npos ? 1.f : 0.f;
}

std::vector<Group::Line> Group::Lines(float _width) const {
  std::vector<Line> lines;
  float used = 0;
  for (Element* element : Below()) {
    const Place& drawn = element->GetPlace();
    Rect area{0, 0, m_cell.x > 0 ? m_cell.x : drawn.x.length, m_cell.y > 0 ? m_cell.y : drawn.y.length};
    if (element->IsFitting()) {
      const Rect fitted = element->Fitted(area);
      area = {0, 0, m_cell.x > 0 ? m_cell.x : fitted.w, m_cell.y > 0 ? m_cell.y : fitted.h};
    }
    const bool isFull = PerLine() == 0 ? used + area.w > _width + .5f : !lines.empty() && lines.back().size() == PerLine();
    if (lines.empty() || isFull) lines.emplace_back(), used = 0;
    lines.back().push_back({element, area});
    used += area.w + m_gap;
  }
  return lines;
}

Rect Group::Fitted(const Rect& _place) {
  const std::vector<Line> lines = Lines(_place.w);
  if (FitsWidth()) {
    const float width = lines.empty() ? 0 : SizeOf(lines[0], m_gap).x;
    return {_place.x + (_place.w - width) * Share("center", "right"), _place.y, width, _place.h};
  }
  float height = lines.empty() ? 0 : -m_gap;
  for (const Line& line : lines) height += SizeOf(line, m_gap).y + m_gap;
  const bool staysFilled = m_align.find("middle") != std::string::npos;  // a few things stand in its middle
  return {_place.x, _place.y, _place.w, staysFilled ? std::max(height, _place.h) : height};
}

void Group::Arrange() {
  const Vector2 inside = Inside();
  std::vector<Line> lines = Lines(inside.x);
  float total = -m_gap;
  for (const Line& line : lines) total += SizeOf(line, m_gap).y + m_gap;
  float y = PerLine() == 0 ? (inside.y - total) * Share("middle", "bottom") : 0;
  for (Line& line : lines) {
    const Vector2 size = SizeOf(line, m_gap);
    float x = PerLine() == 1 ? 0 : (inside.x - size.x) * Share("center", "right");
    for (Item& item : line) {
      SetAreaOf(*item.element, {x, y, item.area.w, item.area.h});
      x += item.area.w + m_gap;
    }
    y += size.y + m_gap;
  }
}
