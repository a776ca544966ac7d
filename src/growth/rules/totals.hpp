#pragma once
#include "growth/rules/growth_state.hpp"
#include "growth/rules/stats.hpp"

namespace Growth {

// What all growth of a player adds up to, reckoned anew from the state each time, since that takes a moment only.
class Totals {
 public:
  Totals() = default;
  // Boosts that have run out by now do not count. Of the sets of awaken powers one is in force.
  Totals(const GrowthState& _state, DateTime _now, int32_t _awakePowerPreset);

  Stats player;
  std::map<int32_t, Stats> companions;  // all there are, owned or not

  const Stats& Companion(int32_t _id) const;
  BigInteger CompanionAttack(int32_t _id) const;  // the final one: a part of the hero's own comes on top

  BigInteger PlayerPower() const;
  BigInteger CompanionPower(int32_t _id) const;
};

int32_t ExtraSkillLevels(const Stats& _player, StyleType _style, SkillType _skill);  // that totals give all skills of a kind

// The number of the set that a player has chosen for some contents, 0 at first.
int32_t SelectedPreset(const GrowthState& _state, PresetItemType _kind, ContentsType _contents);

// Who goes along there, by place; 0 for an empty one.
std::array<int32_t, 3> CompanionPlaces(const GrowthState& _state, ContentsType _contents);

// The player and the companions who go with him in the idle battle.
BigInteger TotalPower(const GrowthState& _state, const Totals& _totals);

}
