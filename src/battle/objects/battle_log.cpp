#include "battle/objects/battle_log.hpp"

#include "battle/objects/battle_object_base.hpp"

namespace {
BattleObjectBase* Ally(BattleObjectBase* _object) {  // the unit behind it
  BattleObjectBase* owner = _object ? _object->Owner() : nullptr;
  return owner && owner->Unit() && owner->TeamForce == TeamForce::Force1 ? owner : nullptr;
}
}

BattleLog::BattleLogData* BattleLog::Find(BattleObjectBase* _object) {
  const BattleObjectBase* unit = Ally(_object);
  return unit ? &units[unit->ID] : nullptr;
}
BattleLog::BattleLogSkillData* BattleLog::FindSkill(const Hit& _hit) {
  const BattleObjectBase* unit = Ally(_hit.by);
  if (!unit || !_hit.skillID) return nullptr;
  BattleLogSkillData& skill = skills[{unit->ID, _hit.skillID}];
  skill.skillType = _hit.type;
  skill.hitTargets.insert(_hit.to.UniqueID);
  return &skill;
}

void BattleLog::AddUse(const BattleObjectBase& _unit, int32_t _skillID, SkillType _type) {
  if (_unit.TeamForce != TeamForce::Force1) return;
  BattleLogSkillData& skill = skills[{_unit.ID, _skillID}];
  skill.skillType = _type;
  skill.useCount++;
}

void BattleLog::AddDamage(const Hit& _hit) {
  if (whenHurt) whenHurt(_hit);
  if (BattleLogData* unit = Find(_hit.by)) {
    unit->totalDamage += _hit.amount;
    unit->totalKills += _hit.isKill;
    if (const BattleObjectBase* hero = Ally(_hit.by); hero->IsPlayerCharacter()) unit->damageByStyle[hero->CurrentStyle] += _hit.amount;
  }
  if (BattleLogData* unit = Find(&_hit.to)) unit->totalDamaged += _hit.amount;
  if (BattleLogSkillData* skill = FindSkill(_hit)) {
    skill->totalSkillDamages += _hit.amount;
    skill->finalAttackCount += _hit.isKill;
  }
}
void BattleLog::AddDotDamage(const Hit& _hit) {
  if (BattleLogSkillData* skill = FindSkill(_hit)) skill->totalDotDamages += _hit.amount;
}
void BattleLog::AddHeal(const Hit& _hit) {
  if (BattleLogData* unit = Find(_hit.by)) unit->totalHeal += _hit.amount;
  if (BattleLogData* unit = Find(&_hit.to)) unit->totalHealed += _hit.amount;
  if (BattleLogSkillData* skill = FindSkill(_hit)) skill->totalSkillHeals += _hit.amount;
}

void BattleLog::AddDeath(const BattleObjectBase& _unit) {
  if (_unit.TeamForce != TeamForce::Force1) return;
  units[_unit.ID].deadCounts++;
  units[_unit.ID].liveTimeTotal += _unit.SpawnAfterTime;
}
