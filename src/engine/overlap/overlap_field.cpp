#include "engine/overlap/overlap_field.hpp"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {
float Dot(Vector2 _a, Vector2 _b) { return _a.x * _b.x + _a.y * _b.y; }
float Cross(Vector2 _a, Vector2 _b) { return _a.x * _b.y - _a.y * _b.x; }

float SquaredDistance(Vector2 _point, Vector2 _from, Vector2 _to) {
  const Vector2 edge = _to - _from, way = _point - _from;
  const float length = Dot(edge, edge);
  const float share = length > 0 ? std::clamp(Dot(way, edge) / length, 0.f, 1.f) : 0;
  const Vector2 rest = way - edge * share;
  return Dot(rest, rest);
}

bool Contains(std::span<const Vector2> _corners, Vector2 _point) {
  bool isInside = false;
  for (size_t i = 0, before = _corners.size() - 1; i < _corners.size(); before = i++) {
    const Vector2 a = _corners[i], b = _corners[before];
    if ((a.y > _point.y) != (b.y > _point.y) && _point.x < (b.x - a.x) * (_point.y - a.y) / (b.y - a.y) + a.x) isInside = !isInside;
  }
  return isInside;
}

bool CircleMeets(Vector2 _middle, float _radius, std::span<const Vector2> _corners) {
  for (size_t i = 0, before = _corners.size() - 1; i < _corners.size(); before = i++)
    if (SquaredDistance(_middle, _corners[before], _corners[i]) <= _radius * _radius) return true;
  return Contains(_corners, _middle);
}

bool IsSameSide(float _a, float _b) { return (_a > 0 && _b > 0) || (_a < 0 && _b < 0); }
bool RangesMeet(float _a, float _b, float _c, float _d) {
  return std::max(std::min(_a, _b), std::min(_c, _d)) <= std::min(std::max(_a, _b), std::max(_c, _d));
}

bool EdgesMeet(Vector2 _a, Vector2 _b, Vector2 _c, Vector2 _d) {
  return RangesMeet(_a.x, _b.x, _c.x, _d.x) && RangesMeet(_a.y, _b.y, _c.y, _d.y) &&
         !IsSameSide(Cross(_b - _a, _c - _a), Cross(_b - _a, _d - _a)) && !IsSameSide(Cross(_d - _c, _a - _c), Cross(_d - _c, _b - _c));
}

bool OutlinesMeet(std::span<const Vector2> _a, std::span<const Vector2> _b) {
  for (size_t i = 0, beforeI = _a.size() - 1; i < _a.size(); beforeI = i++)
    for (size_t j = 0, beforeJ = _b.size() - 1; j < _b.size(); beforeJ = j++)
      if (EdgesMeet(_a[beforeI], _a[i], _b[beforeJ], _b[j])) return true;
  return Contains(_a, _b[0]) || Contains(_b, _a[0]);
}
}

Shape Shape::Circle(float _radius) {
  Shape shape;
  shape.m_radius = std::fabs(_radius);
  return shape;
}

Shape Shape::Box(Vector2 _size) {
  Shape shape;
  shape.m_size = _size;
  return shape;
}

Shape Shape::Polygon(std::span<const Vector2> _corners) {
  if (_corners.size() < 3) throw std::invalid_argument("an outline needs three corners");
  Shape shape;
  shape.m_corners = _corners;
  return shape;
}

OverlapField::Area OverlapField::Place(const Shape& _shape, Vector2 _position, float _degrees, std::vector<Vector2>& _corners) {
  Area area{_position, _shape.m_radius, static_cast<uint32_t>(_corners.size()), 0};
  const float x = _shape.m_size.x / 2, y = _shape.m_size.y / 2;
  const Vector2 box[] = {{-x, -y}, {x, -y}, {x, y}, {-x, y}};
  const std::span<const Vector2> corners = x != 0 || y != 0 ? box : _shape.m_corners;
  if (corners.empty()) return area;

  // Computed in double and rounded once: every computer gets the same sines.
  const double angle = static_cast<double>(_degrees) * 3.14159265358979323846 / 180;
  const float sine = static_cast<float>(std::sin(angle)), cosine = static_cast<float>(std::cos(angle));
  float farthest = 0;
  for (const Vector2 corner : corners) {
    farthest = std::max(farthest, Dot(corner, corner));
    _corners.push_back(_position + Vector2{corner.x * cosine - corner.y * sine, corner.x * sine + corner.y * cosine});
  }
  area.reach = std::sqrt(farthest);
  area.cornerCount = static_cast<uint32_t>(corners.size());
  return area;
}

void OverlapField::Clear() {
  m_targets.clear();
  m_corners.clear();
}

void OverlapField::Add(Owner _owner, int _layer, const Shape& _shape, Vector2 _position, float _degrees) {
  m_targets.push_back({Place(_shape, _position, _degrees, m_corners), uint32_t{1} << _layer, _owner});
}

const std::vector<OverlapField::Owner>& OverlapField::Find(const Shape& _shape, Vector2 _position, float _degrees,
                                                           uint32_t _layerMask) const {
  m_asked.clear();
  m_found.clear();
  const Area asked = Place(_shape, _position, _degrees, m_asked);
  for (const auto& [area, layerBit, owner] : m_targets) {
    if (!(layerBit & _layerMask)) continue;
    const Vector2 way = area.middle - asked.middle;
    const float reach = area.reach + asked.reach;
    if (Dot(way, way) > reach * reach) continue;
    const auto corners = Corners(area, m_corners);
    const bool isMet = corners.empty()   ? m_asked.empty() || CircleMeets(area.middle, area.reach, m_asked)
                       : m_asked.empty() ? CircleMeets(asked.middle, asked.reach, corners)
                                         : OutlinesMeet(corners, m_asked);
    if (isMet) m_found.push_back(owner);
  }
  return m_found;
}
