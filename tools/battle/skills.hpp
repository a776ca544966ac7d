#pragma once
#include "battle/objects/battle_log.hpp"

// Prints what a skill does when it is used, to compare it with its text; 0 for all skills.
void PrintSkill(int32_t _id);

void PrintSummary(const BattleLog& _log);
