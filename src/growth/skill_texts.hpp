#pragma once
#include "engine/assets/localize_text.hpp"

// The percentages that texts about skills show, as strong as the skill is at this level. Nothing for an id that leads nowhere.
namespace SkillTexts {
std::optional<double> Detail(int32_t _skill, const std::string& _place, int32_t _level);  // the skill's effect at this place, from 1
std::optional<double> Lasting(const std::string& _effect, int32_t _level);
}
