#pragma once
#include "battle/basics/enums.hpp"

namespace UtilsBattle {
// What a skill makes of its effect power at a level: all of it at the highest.
float GetEffectPowerMultValue(int32_t _level);
// How far a companion may be from its leader; farther in the fight for the world.
float GetCompanionLimitDistance(ContentsType _type);
float GetCompanionBasicDistance();
}
