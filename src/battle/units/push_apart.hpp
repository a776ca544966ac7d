#pragma once
#include "battle/objects/battle_field.hpp"

// Those of a side who stand in each other make room, and heroes and companions get out of a boss.
void PushApart(const BattleField& _field, uint32_t _frame);
