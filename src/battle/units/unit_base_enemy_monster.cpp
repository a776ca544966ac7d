#include "battle/units/unit_base_enemy_monster.hpp"

#include "balance/index/skills.hpp"
#include "balance/index/stages.hpp"
#include "base/biginteger_manager.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/objects/battle_view.hpp"

using namespace UtilsBattle;

UnitBase_EnemyMonster::UnitBase_EnemyMonster(BattleBase& _battle, const TableData_Monstercharacter& _row, const MonsterStrength& _strength)
    : UnitBase(_battle, _row.UnitType, 0.5f), Row(_row), Strength(_strength) {}

void UnitBase_EnemyMonster::InitializeChild() {
  MoveTargetRange = Row.MoveTargetSearchRange;
  KnockBackResist = Row.KnockBack_Resist;
  MoveResist = Row.MovePosition_Regist;
  m_resistsHit = Row.Hit_Regist;
  AnimationNames = {Row.Idle_Animation, Row.Walk_Animation, Row.Die_Animation, Row.Hit_Animation};
  UnitBase::InitializeChild();
  SetFlags(Row.Other_Flags);
}

void UnitBase_EnemyMonster::InitializeSkeleton() {
  SetSkeleton(Row.SkeletonName);
  UnitBase::InitializeSkeleton();
}

void UnitBase_EnemyMonster::RenewStat_Default_Child() {
  DefaultStat.MaxHealthPoint = BigintegerManager::GetMonsterLevelMaxHealth(Strength.grade, Strength.level, Strength.healthMultiplier);
  DefaultStat.Attack = BigintegerManager::GetMonsterAttack(Strength.grade, DefaultStat.MaxHealthPoint, Strength.attackMultiplier);
  DefaultStat.CriticalChance = static_cast<float>(Row.CriticalChance);
  DefaultStat.CriticalMultiplier = Row.CriticalMultiplier;
  DefaultStat.MinDamage = static_cast<float>(Row.MinDamage);
  DefaultStat.MaxDamage = static_cast<float>(Row.MaxDamage);
  DefaultStat.MoveSpeed = static_cast<float>(Row.MoveSpeed);
}

void UnitBase_EnemyMonster::SetSkillsForInitialize() {
  const int32_t level = TableManager::Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType::MonsterSkillLevelDefault);
  for (const std::string* skills : {&Row.ActiveSkills, &Row.DefaultSkills})
    for (const int32_t id : SplitWithDelimiter_ReturnInt(*skills)) SkillManager->AddSkill(id, SkillSlot::NONE, level);
}

std::unique_ptr<UnitMind> UnitBase_EnemyMonster::NewMind() {
  const std::vector<float> cycle = SplitWithDelimiter_ReturnFloat(Row.PatrolCycle);
  return std::make_unique<UnitMind_Monster>(*this, Row.PatrolArea, cycle.size() < 2 ? Vector2{1, 10} : Vector2{cycle[0], cycle[1]});
}

void UnitBase_EnemyMonster::SetHitCollider() {
  const Vector2 size{Row.SizeX, Row.SizeY};
  if (Row.SizeType == AreaType::Ellipse) HitCollider = ColliderObject::Ellipse(*this, size, CenterOffset);
  else if (Row.SizeType == AreaType::Box) HitCollider = ColliderObject::Box(*this, size, CenterOffset);
  else if (Row.SizeType == AreaType::Circle) HitCollider = ColliderObject::Circle(*this, size.x, CenterOffset);
  MovePositionRatioRadius = RoundDotTwo(std::max(size.x, size.y));
}

void UnitBase_EnemyMonster::SetMoveTarget(BattleObjectBase* _target) {
  UnitBase::SetMoveTarget(_target);
  m_battle.field.SetSharedMoveTarget(*this);
}

void UnitBase_EnemyMonster::UpdateChild_ObjectSpeed() {
  UnitBase::UpdateChild_ObjectSpeed();
  if (MoveTarget) return;
  if (BattleObjectBase* shared = m_battle.field.GetSharedMoveTarget(SpawnGroupID)) UnitBase::SetMoveTarget(shared);
}

void UnitBase_EnemyMonster::SetHP(const BigInteger& _hp) {
  UnitBase::SetHP(_hp);
  m_battle.MonsterHPChangeEvent.Raise(this);
}

std::optional<DamageResultInfo> UnitBase_EnemyMonster::ReceiveDamage(const DamageInfo& _info) {
  BattleObjectBase* attacker = _info.owner ? _info.owner->Owner() : nullptr;
  if (CheckTargetEnable(attacker, ::TeamForce::None)) {
    SetMoveTarget(attacker);
    if (!IsStateCC()) SetDirection(attacker->CenterPosition().x > CenterPosition().x ? DirectionType::RIGHT : DirectionType::LEFT);
  }
  return UnitBase::ReceiveDamage(_info);
}

void UnitBase_EnemyMonster::Death(BattleObjectBase* _attacker) {
  if (IsDeath()) return;
  UnitBase::Death(_attacker);
  m_battle.field.MonsterDeadCount++;
  AddTimer(ConstantsBattle::DeathEffectDelay, true,
           Action<>(this, [this] { BattleView::Get().SpawnEffect(ConstantsBattle::MonsterDeathEffect, EffectTargetType::Caster, *this); }));
}
