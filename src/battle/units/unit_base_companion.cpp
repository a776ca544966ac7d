#include "battle/units/unit_base_companion.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/field_settings.hpp"
#include "balance/index/skills.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/units/unit_base_player_character.hpp"

using namespace UtilsBattle;

UnitBase* UnitBase_Companion::Leader() const { return m_battle.field.GetPlayerUnitWithTeam(TeamForce).Get(); }

void UnitBase_Companion::InitializeChild() {
  m_row = &*TableManager::Actor::FindPlayerCharacterWithID(ID);
  MoveTargetRange = m_row->MoveTargetSearchRange;
  KnockBackResist = m_row->KnockBack_Regist;
  MoveResist = m_row->MovePosition_Regist;
  m_resistsHit = m_row->Hit_Regist;
  AnimationNames = {m_row->Idle_Animation, m_row->Walk_Animation, m_row->Die_Animation, m_row->Hit_Animation};
  UnitBase::InitializeChild();
  SetInvincible_Origin(true);
  SetInvisible_Origin(true);
}

void UnitBase_Companion::InitializeSkeleton() {
  SetSkeleton(m_row->SkeletonName);
  UnitBase::InitializeSkeleton();
}

void UnitBase_Companion::SetHitCollider() {
  HitCollider = ColliderObject::Circle(*this, 0.3f, CenterOffset);
  MovePositionRatioRadius = 0.9f;  // so wide that the party is seen, each of them
}

void UnitBase_Companion::RenewStat_Default_Child() {
  m_battle.loadout.ReadStats(DefaultStat, TeamForce, ID);
  DefaultStat.MaxHealthPoint = MaxHealth;
  DefaultStat.MaxHealthPointPercent = {};
  DefaultStat.DefaultSkillDamagePlus = DefaultStat.ActiveSkillDamagePlus = 0;
  // Its bonuses against elements and kinds of enemies count twice: among all others, and once more on top.
  DefaultStat.FireAttackPlus = DefaultStat.FireAttack;
  DefaultStat.WaterAttackPlus = DefaultStat.WaterAttack;
  DefaultStat.AirAttackPlus = DefaultStat.AirAttack;
  DefaultStat.EarthAttackPlus = DefaultStat.EarthAttack;
  DefaultStat.NormalMonsterDamagePlus = DefaultStat.NormalMonsterDamage;
  DefaultStat.BossDamagePlus = DefaultStat.BossDamage;
  DefaultStat.DamagePlus = DefaultStat.Damage;
}

void UnitBase_Companion::RenewTotalStat() {
  UnitBase::RenewTotalStat();
  m_ownAttack = m_totalStat.Attack;
  m_attackLink = m_battle.loadout.GetStatValue_Float(TeamForce, ID, StatusType::AttackLink);
  m_leaderAttack = 0;
}

// Its leader's attack changes at any time, and its own with it.
BattleObjectStat_Total& UnitBase_Companion::TotalStat() {
  UnitBase* leader = Leader();
  if (leader && m_leaderAttack != leader->TotalStat().Attack) {
    m_leaderAttack = leader->TotalStat().Attack;
    m_totalStat.Attack = m_ownAttack + Mult(m_leaderAttack, m_attackLink);
  }
  return m_totalStat;
}

void UnitBase_Companion::ProcessEnemyKillHealing() {
  if (UnitBase* leader = Leader()) leader->ProcessEnemyKillHealing();
}

void UnitBase_Companion::SetSkillsForInitialize() {
  for (const auto& [id, level] : m_battle.loadout.GetSkillList(TeamForce, ID)) {
    const auto row = TableManager::Skill::FindSkillBaseWithID(id);
    SkillManager->AddSkill(id, row && row->SkillType == SkillType::ActiveSkill ? SkillSlot::SLOT1 : SkillSlot::NONE, level);
  }
}

void UnitBase_Companion::RenewLoadout() {
  RenewStat_Default();
  SkillManager->ClearDefaultSkillList();
  SetSkillsForInitialize();
}

void UnitBase_Companion_Clone::RenewStat_Default_Child() {
  DefaultStat.MaxHealthPoint = MaxHealth;
  DefaultStat.MoveSpeed = static_cast<float>(m_row->MoveSpeed);
  DefaultStat.Attack = m_row->Attack;
  const std::string& share = TableManager::FindFieldSettingValue(ContentsType::CompanionDungeon, "CompanionAttack");
  if (UnitBase* leader = Leader(); leader && !share.empty()) DefaultStat.Attack = Mult(leader->DefaultStat.Attack, ParseFloat(share));
  DefaultStat.EnemyKillHealing = m_row->EnemyKillHealing;
  DefaultStat.MinDamage = static_cast<float>(m_row->MinDamage);
  DefaultStat.MaxDamage = static_cast<float>(m_row->MaxDamage);
  DefaultStat.CriticalChance = static_cast<float>(m_row->CriticalChance);
  DefaultStat.CriticalMultiplier = m_row->CriticalMultiplier;
}

void UnitBase_Companion_Clone::SetSkillsForInitialize() {
  for (const std::string* skills : {&m_row->DefaultSkills, &m_row->ActiveSkills, &m_row->PassiveSkills})
    for (const int32_t id : SplitWithDelimiter_ReturnInt(*skills)) SkillManager->AddSkill(id, SkillSlot::NONE, 1);
}
