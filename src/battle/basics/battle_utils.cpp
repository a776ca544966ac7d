/*
 * Works out a few battle figures from skill and companion settings, looked up in the tables at
 * each call.
 */
#include "battle/basics/battle_utils.hpp"

#include "balance/index/companions.hpp"
#include "balance/index/skills.hpp"

using namespace TableManager;

float UtilsBattle::GetEffectPowerMultValue(int32_t _level) {
  const float first = static_cast<float>(Skill::GetParseSkillGrowSettingDouble(SkillGrowSettingType::SkillSentenceEffectBasic));
  const float highest = static_cast<float>(std::max(Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType::SkillMaxLevel), 1));
  // A straight line from the first value at level 0 to 1 at the highest level: with 0.4 and 10
  // levels, level 5 gives 0.4 + 0.06 * 5 = 0.7. The floor of 1 above prevents a division by zero.
  // The level is not limited here.
  return first + (1 - first) / highest * static_cast<float>(_level);
}

float UtilsBattle::GetCompanionLimitDistance(ContentsType _type) {
  const bool isBossBattle = _type == ContentsType::BossBattle;
  return static_cast<float>(Companion::GetSettingValueDouble(isBossBattle ? CompanionSettingType::LimitDistance_BossBattle
                                                                          : CompanionSettingType::LimitDistance));
}
float UtilsBattle::GetCompanionBasicDistance() {
  return static_cast<float>(Companion::GetSettingValueDouble(CompanionSettingType::BasicDistance));
}
