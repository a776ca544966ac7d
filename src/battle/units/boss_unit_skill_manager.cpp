#include "battle/units/boss_unit_skill_manager.hpp"

#include "balance/index/skills.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

BossUnitSkillManager::BossUnitSkillManager(UnitBase& _owner, std::string_view _pattern) : UnitSkillManager(_owner) {
  for (const std::string& step : SplitWithDelimiter_ReturnString(_pattern)) {
    const Params parts = SplitWithDelimiter_ReturnString(step, ",");
    const int32_t id = ParseInt(parts, 1);
    if (TableManager::Skill::FindSkillBaseWithID(id)) m_steps.push_back({ParseFloat(parts, 0), id});
    else _owner.GetBattle().NameFault("boss pattern: there is no skill in " + step);
  }
}

bool BossUnitSkillManager::CheckSkillEnableWithSkillBaseID(int32_t _id) {
  if (m_waitingSkillID && _id != m_waitingSkillID) return false;
  return UnitSkillManager::CheckSkillEnableWithSkillBaseID(_id);
}

void BossUnitSkillManager::EndSkill(UnitSkillBase& _skill) {
  UnitSkillManager::EndSkill(_skill);
  if (!m_waitingSkillID || _skill.ID() != m_waitingSkillID) return;
  m_waitingSkillID = 0;
  RemoveSkill(_skill.ID());
}

void BossUnitSkillManager::Update() {
  UnitSkillManager::Update();
  m_playTime += ConstantsBattle::DeltaTime;
  if (m_waitingSkillID || m_next >= m_steps.size() || m_playTime <= m_steps[m_next].time) return;
  const int32_t id = m_steps[m_next++].skillID;
  AddSkill(id, SkillSlot::NONE, TableManager::Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType::MonsterSkillLevelDefault));
  if (m_next < m_steps.size()) m_waitingSkillID = id;  // the last one stays for good
}
