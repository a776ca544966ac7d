#include "ui/battle/shown_places.hpp"

#include <cmath>

void ShownPlaces::Begin(float _seconds) {
  constexpr float pace = 30;
  std::erase_if(m_places, [&](const auto& _place) { return _place.second.frame != m_frame; });
  m_share = 1 - std::exp(-_seconds * pace);
  m_frame++;
}

void ShownPlaces::See(const BattleObjectBase& _object) {
  constexpr float jump = 1.5f;  // farther away it has not walked
  const auto [found, isNew] = m_places.try_emplace(_object.UniqueID, Place{_object.RootPosition, m_frame});
  Place& place = found->second;
  const Vector2 way = _object.RootPosition - place.feet;
  place.feet += std::hypot(way.x, way.y) > jump ? way : way * m_share;
  place.frame = m_frame;
}

Vector2 ShownPlaces::Drift(const BattleObjectBase& _object) const {
  const auto found = m_places.find(_object.UniqueID);
  return found == m_places.end() ? Vector2() : found->second.feet - _object.RootPosition;
}
