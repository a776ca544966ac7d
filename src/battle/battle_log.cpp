#include "battle/battle_log.hpp"

#include "battle/units/unit_base_player_character.hpp"

namespace {
UnitBase* Ally(BattleObjectBase* _object) {  // whoever is behind it
  BattleObjectBase* owner = _object ? _object->Owner() : nullptr;
  UnitBase* unit = owner ? owner->Unit() : nullptr;
  return unit && unit->TeamForce == TeamForce::Force1 ? unit : nullptr;
}
}

BattleLog::UnitEntry* BattleLog::Find(BattleObjectBase* _object) {
  const UnitBase* unit = Ally(_object);
  return unit ? &units[unit->ID] : nullptr;
}
BattleLog::SkillEntry* BattleLog::FindSkill(const Hit& _hit) {
  const UnitBase* unit = Ally(_hit.by);
  if (!unit || !_hit.skillID) return nullptr;
  SkillEntry& skill = skills[{unit->ID, _hit.skillID}];
  skill.type = _hit.type;
  skill.targets.insert(_hit.to.UniqueID);
  return &skill;
}

void BattleLog::AddUse(const UnitBase& _unit, int32_t _skillID, SkillType _type) {
  if (_unit.TeamForce != TeamForce::Force1) return;
  SkillEntry& skill = skills[{_unit.ID, _skillID}];
  skill.type = _type;
  skill.uses++;
}

void BattleLog::AddDamage(const Hit& _hit) {
  if (UnitEntry* unit = Find(_hit.by)) {
    unit->damage += _hit.amount;
    unit->kills += _hit.isKill;
    if (const auto* hero = dynamic_cast<UnitBase_PlayerCharacter*>(Ally(_hit.by))) unit->damageByStyle[hero->CurrentStyle] += _hit.amount;
  }
  if (UnitEntry* unit = Find(&_hit.to)) unit->damaged += _hit.amount;
  if (SkillEntry* skill = FindSkill(_hit)) {
    skill->damage += _hit.amount;
    skill->kills += _hit.isKill;
  }
}
void BattleLog::AddDotDamage(const Hit& _hit) {
  if (SkillEntry* skill = FindSkill(_hit)) skill->dotDamage += _hit.amount;
}
void BattleLog::AddHeal(const Hit& _hit) {
  if (UnitEntry* unit = Find(_hit.by)) unit->heal += _hit.amount;
  if (UnitEntry* unit = Find(&_hit.to)) unit->healed += _hit.amount;
  if (SkillEntry* skill = FindSkill(_hit)) skill->heal += _hit.amount;
}

void BattleLog::AddDeath(const UnitBase& _unit) {
  if (_unit.TeamForce != TeamForce::Force1) return;
  units[_unit.ID].deaths++;
  units[_unit.ID].timeAlive += _unit.SpawnAfterTime;
}
