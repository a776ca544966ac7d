#pragma once
#include "balance/index/skins.hpp"
#include "growth/rules/growth_state.hpp"

// What a player may do because he owns things.
namespace Growth {

bool OwnsItem(const GrowthState& _state, ProficiencyType _kind, int32_t _id);
bool OwnsSet(const GrowthState& _state, const TableData_Proficiencybasic& _row);  // all that a proficiency asks for
bool OwnsLook(const GrowthState& _state, SkinType _kind, int32_t _id);            // 0 is none, and weapons serve as looks

}
