#pragma once
#include "battle/objects/battle_field.hpp"
#include "ui/battle/battle_marks.hpp"
#include "ui/battle/shown_places.hpp"

// Draws the units of a battle: figure, shadow, ring and health, and what befalls them: a blow, frost, a shield, their end.
class UnitPainter {
 public:
  explicit UnitPainter(const ShownPlaces& _places) : m_places(_places) {}
  void Begin(float _seconds);         // each frame; then everybody who is there
  bool Watch(const UnitBase& _unit);  // whether a boss has just come down
  void Clear() { m_seen.clear(); }

  void DrawBelow(WorldPainter& _world, const UnitBase& _unit) const;
  void DrawFigure(WorldPainter& _world, const UnitBase& _unit) const;
  void DrawBar(WorldPainter& _world, const UnitBase& _unit) const;
  static float HeightOf(const UnitBase& _unit);
  static float HeightWithBar(const UnitBase& _unit);

 private:
  struct Seen {
    BigInteger health;
    float flash = -1;  // seconds that are left of it; below 0: since it ended
    double time = 0;
    bool isFalling = false;
    uint32_t frame = 0;  // when it was there last
  };
  Paint Look(const UnitBase& _unit) const;

  const ShownPlaces& m_places;
  std::unordered_map<int32_t, Seen> m_seen;
  float m_seconds = 0;
  uint32_t m_frame = 0;
};
