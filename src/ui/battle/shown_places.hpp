#pragma once
#include "battle/objects/battle_object_base.hpp"

#include <unordered_map>

// Where the player sees what is in the battle. Its steps and the frames of the screen do not keep pace, so everything glides
// after its true place, and nothing trembles.
class ShownPlaces {
 public:
  void Begin(float _seconds);  // a new frame; who is not seen in it is forgotten
  void See(const BattleObjectBase& _object);
  Vector2 Drift(const BattleObjectBase& _object) const;  // to add to any place of it
  Vector2 Feet(const BattleObjectBase& _object) const { return _object.RootPosition + Drift(_object); }

 private:
  struct Place {
    Vector2 feet, pace;
    uint32_t frame = 0;
  };
  Vector2 AsideOf(const BattleObjectBase& _object);  // how far from its true place it is seen

  std::unordered_map<int32_t, Place> m_places;
  bool m_isOwnLeft = true;  // of two heroes who fight hand to hand
  float m_seconds = 0;      // of this frame
  uint32_t m_frame = 0;
};
