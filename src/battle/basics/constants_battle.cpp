/*
 * Takes battle figures from the setting tables into the shared variables of ConstantsBattle and
 * builds the version text. InitSettings has to run before its figures are used, and SetFieldSize
 * depends on the type of content.
 */
#include "battle/basics/constants_battle.hpp"

#include "balance/index/field_settings.hpp"
#include "base/errors.hpp"
#include "base/utils_battle.hpp"

using namespace TableManager;

void ConstantsBattle::InitSettings() {
  const std::pair<float&, const char*> settings[] = {{HitStopCooltime, "Damaged_HitStop_CoolTime"},
                                                     {IdleAfterHitTime, "IdleAnimationKeepTime"},
                                                     {StyleChangeCooltime, "StyleSwapCoolTime"},
                                                     {PreSetSwapCoolTime, "PreSetSwapCoolTime"},
                                                     {PreSetSwap_SkillPenalty, "PreSetSwap_SkillPenalty"},
                                                     {PreSetSwap_StyleSwapPenalty, "PreSetSwap_StyleSwapPenalty"},
                                                     {ReduceDamageMultMax, "ReductionAddUpMax"}};
  // The pair holds a reference, so even though auto copies the pair, the assignment reaches the
  // variable itself.
  for (auto [value, name] : settings) value = UtilsBattle::ParseFloat(FindBattleSettingValue(name));
}

// A text that cannot be read is logged and the former FieldMaxSize stays in force.
void ConstantsBattle::SetFieldSize(ContentsType _type) {
  const std::string& text = FindFieldSettingValue(_type, "MoveTileSize");
  if (const auto size = FromText<Vector2>(text)) FieldMaxSize = *size;
  else LogError("field settings of " + ToText(_type) + ": MoveTileSize is no size: " + text);
}

// Joins the three parts without separators: client version 12 and table version 7 give 12710000. A
// change in any part changes the text.
std::string ConstantsBattle::VerifyVersion() {
  constexpr const char* figures = "10000";  // counts up when figures change what they do in battle
  return std::to_string(CURRENT_CLIENT_VERSION) + FindBattleSettingValue("VerifyBalanceTableVersion") + figures;
}
