#pragma once
#include "balance/index/overleap.hpp"
#include "growth/rules/growth_state.hpp"

// Enchanted stats and the overleap level: each overleap level begins their levels anew, although the record counts on.
namespace Growth {

int32_t EnchantFloor(const GrowthState& _state, const TableData_Enchantstatus& _row);  // where this overleap level began
int32_t EnchantLevel(const GrowthState& _state, const TableData_Enchantstatus& _row);  // since then
void LiftEnchants(GrowthState& _state);               // stats that came with newer tables start with the others
bool IsOverleapFull(const GrowthState& _state);       // all stats have reached what this level allows
int32_t OpenAwakenPowers(const GrowthState& _state);  // places for options
int32_t LockedAwakenPowers(const SAwakePowerPresetData& _preset);

}
