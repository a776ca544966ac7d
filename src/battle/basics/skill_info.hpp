#pragma once
#include "base/vector2.hpp"
#include "battle/basics/enums.hpp"

// Which skill something belongs to. Whatever a skill brings into the battle carries it along.
struct SkillInfo {
  int32_t skillID = 0;
  int32_t skillLevel = 1;
  SkillType skillType = SkillType::None;
};

// How a skill is aimed. What it does reads this.
struct SkillAim {
  ::ControlType ControlType = ::ControlType::Immediately;
  bool UseInput() const { return ControlType != ::ControlType::Immediately; }
  bool isAutoStart = false;
  Vector2 InputPosition = {};  // holds for the next start; without one the skill finds the place itself
};

// A buff that a skill gives away: to whom, and for how long.
struct BuffInfo {
  int32_t buffID = 0;
  OwnerType targetType = OwnerType::Self;
  float duration = 0;
};
