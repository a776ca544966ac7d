#pragma once
#include "balance/index/companions.hpp"
#include "balance/index/skins.hpp"
#include "growth/rules/growth_state.hpp"

// What a player may do because of what he has. Buttons ask it, and so do the rules.
namespace Growth {

bool OwnsItem(const GrowthState& _state, ProficiencyType _kind, int32_t _id);
bool OwnsSet(const GrowthState& _state, const TableData_Proficiencybasic& _row);  // all that a proficiency asks for
bool OwnsLook(const GrowthState& _state, SkinType _kind, int32_t _id);            // 0 is none, and weapons serve as looks

int32_t StarCount(ConstellationType _sign);
bool IsSignOpen(const GrowthState& _state, const TableData_Constellationbase& _sign);            // enough other signs are complete
bool CanTranscend(const SCompanion& _companion, const TableData_Companiontranscendence& _stat);  // another stat leads there

}
