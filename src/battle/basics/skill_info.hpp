#pragma once
#include "battle/basics/enums.hpp"

// Which skill something belongs to. Whatever a skill brings into the battle carries it along.
struct SkillInfo {
  int32_t skillID = 0;
  int32_t skillLevel = 1;
  SkillType skillType = SkillType::None;
};

// A buff that a skill gives away: to whom, and for how long.
struct BuffInfo {
  int32_t buffID = 0;
  OwnerType targetType = OwnerType::Self;
  float duration = 0;
};
