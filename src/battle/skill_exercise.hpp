#pragma once
#include "battle/units/unit_base.hpp"

class BattleManager;

// One skill by itself, for tests and for those who shape effects: whoever has it uses it again and again, on enemies who bear a
// lot and do nothing. A passive waits for its moment in a usual fight. Gives the user, who lives as long as this battle.
UnitBase& BeginSkillExercise(BattleManager& _battle, int32_t _skillID, int32_t _level = 1);
