#pragma once
#include "battle/basics/enums.hpp"

// What a finger or the mouse does to a skill button.
struct SkillInputData {
  SkillInputState inputState = SkillInputState::PRESS_DOWN;
  bool isEnter = false;  // over the button
  Vector2 dragOffset;    // since the press, 0.01 for each point of the screen
};
