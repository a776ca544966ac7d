/*
 * Builds a player snapshot from balance table rows, in the same form that BattleLoadout::Load
 * reads. AddStats serves the hero and the companions alike and splits a row into whole numbers,
 * kept as suffixed texts, and rates. Skills take two ways: the hero's come from the battle styles
 * as preset skills, while a companion's come from its own row as one plain list. A character
 * without a row still gets its entry, only without stats.
 */
#include "battle/basics/basic_player.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/skills.hpp"
#include "base/biginteger_manager.hpp"
#include "base/utils_battle.hpp"

using namespace Share::Define;

namespace {
constexpr int32_t Hero = 1;

// The strength reaches only the three whole numbers: with Attack 50 and a strength of 10 the text
// stands for 500, while the critical chance stays as the row has it.
void AddStats(const TableData_Playercharacter& _row, int64_t _strength, StatusTexts& _numbers, StatusRates& _rates) {
  // The products are held as int64_t before they become text, so a table value times the strength
  // has to fit 64 bits.
  const std::pair<StatusType, int64_t> numbers[] = {{StatusType::Attack, _row.Attack * _strength},
                                                    {StatusType::MaxHealthPoint, _row.MaxHealthPoint * _strength},
                                                    {StatusType::EnemyKillHealing, _row.EnemyKillHealing * _strength}};
  for (const auto& [type, value] : numbers) _numbers[type] = BigintegerManager::BigIntegerToStringSuffix(value);
  _rates = {{StatusType::MinDamage, _row.MinDamage},
            {StatusType::MaxDamage, _row.MaxDamage},
            {StatusType::CriticalChance, _row.CriticalChance},
            {StatusType::CriticalMultiplier, _row.CriticalMultiplier},
            {StatusType::MoveSpeed, _row.MoveSpeed}};
}

SVerifyPresetSkillData PresetSkill(StyleType _style, int32_t _id, SkillSlot _slot) {
  SVerifyPresetSkillData skill;
  skill.skillID = _id;
  skill.skillLevel = 1;
  skill.styleType = static_cast<int32_t>(_style);
  skill.skillSlot = static_cast<int32_t>(_slot);
  return skill;
}

SVerifyCompanion Companion(int32_t _id, int32_t _slot, int64_t _strength) {
  SVerifyCompanion companion;
  companion.unitID = _id;
  companion.slot = _slot;
  const auto row = TableManager::Actor::FindPlayerCharacterWithID(_id);
  // An unknown id gives a companion with its id and slot but no stats or skills; BasicPlayer adds
  // it all the same.
  if (!row) return companion;
  AddStats(*row, _strength, companion.statusTotalNumber, companion.statusTotalDouble);
  for (const std::string* skills : {&row->DefaultSkills, &row->ActiveSkills, &row->PassiveSkills})
    for (const int32_t id : UtilsBattle::SplitWithDelimiter_ReturnInt(*skills)) {
      SVerifySkillData skill;
      skill.skillID = id;
      skill.skillLevel = 1;
      companion.skills.push_back(skill);
    }
  return companion;
}
}

SVerifyPlayer BasicPlayer(TeamForce _team, const std::vector<int32_t>& _companions, int64_t _strength) {
  SVerifyPlayer player;
  player.id = Hero;
  player.team = static_cast<int32_t>(_team);
  player.startStyle = StyleType::OneHandMeele;
  player.startAutoSkill = player.startAutoStyle = true;
  player.weaponID = 1;
  player.clothSkinID = 10001;
  if (const auto row = TableManager::Actor::FindPlayerCharacterWithID(Hero))
    AddStats(*row, _strength, player.statusTotalNumber, player.statusTotalDouble);
  for (const TableData_Battlestyle& style : TableManager::Skill::GetBattleStyleList()) {
    // Default skills carry no slot, which makes BattleLoadout put them into each preset of the
    // style.
    for (const int32_t id : UtilsBattle::SplitWithDelimiter_ReturnInt(style.DefaultSkills))
      player.presetSkills.push_back(PresetSkill(style.StyleType, id, SkillSlot::NONE));
    // Slots follow the order of the list and start again for each style. The step adds 1 to the
    // enum's number, so it relies on SLOT1 to SLOT4 being consecutive; ids beyond the fourth are
    // then left out.
    SkillSlot slot = SkillSlot::SLOT1;
    for (const int32_t id : UtilsBattle::SplitWithDelimiter_ReturnInt(style.ActiveSkills)) {
      if (slot > SkillSlot::SLOT4) break;
      player.presetSkills.push_back(PresetSkill(style.StyleType, id, slot));
      slot = static_cast<SkillSlot>(static_cast<int>(slot) + 1);
    }
  }
  // The place in the list becomes the slot, so the order of the ids matters.
  for (size_t i = 0; i < _companions.size(); i++)
    player.companions.push_back(Companion(_companions[i], static_cast<int32_t>(i), _strength));
  return player;
}
