#pragma once
#include "growth/rules/growth_state.hpp"

// Boosts for a time. Some are lit one by one by watching a film; while all of those burn, one more burns with them.
namespace Growth {

List<SStatusIncreaseBoost> BurningBoosts(const GrowthState& _state, DateTime _now);  // that one, too

void AddMinutes(GrowthState& _state, int32_t _boost, double _minutes, DateTime _now);  // never beyond "for ever"
void LightForEver(GrowthState& _state, DateTime _now);                                 // all that films light

}
