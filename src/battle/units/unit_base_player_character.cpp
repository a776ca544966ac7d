#include "battle/units/unit_base_player_character.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "battle/objects/battle_base.hpp"
#include "engine/skeleton/player_skeleton.hpp"

using namespace UtilsBattle;

void UnitBase_PlayerCharacter::InitializeChild() {
  const auto row = TableManager::Actor::FindPlayerCharacterWithID(ID);
  MoveTargetRange = row->MoveTargetSearchRange;
  KnockBackResist = row->KnockBack_Regist;
  MoveResist = row->MovePosition_Regist;
  m_resistsHit = row->Hit_Regist;
  UnitBase::InitializeChild();
  if (m_battle.IsInvincibleMode) SetInvincible_Origin(true);
}

void UnitBase_PlayerCharacter::InitializeStat() {
  UnitBase::InitializeStat();
  m_totalStat.maxHPChanged.Add(this, &UnitBase_PlayerCharacter::OnMaxHPChanged);
}

void UnitBase_PlayerCharacter::RenewStat_Default_Child() {
  m_battle.loadout.ReadStats(DefaultStat, TeamForce, ID);
  DefaultStat.TakeCriticalMultiplier = RoundDotTwo(DefaultStat.TakeCriticalMultiplier);  // in whole percents
}

void UnitBase_PlayerCharacter::OnMaxHPChanged(const BigInteger& _before, const BigInteger& _now) {
  const BigInteger change = Mult(_now - _before, HP_Ratio);
  AddHP(change == 0 ? BigInteger(1) : change);
}

void UnitBase_PlayerCharacter::InitializeSkeleton() {
  RenewSkin();
  UnitBase::InitializeSkeleton();
}

void UnitBase_PlayerCharacter::RenewSkin() {
  m_skin = m_battle.loadout.GetUnitSkin(TeamForce);
  if (!Utils::SetPlayerSkeleton(anim, m_skin.body, m_skin.weapon))
    m_battle.NameFault("clothes " + std::to_string(m_skin.body) + " have no figure");
  FindBones();
}

void UnitBase_PlayerCharacter::SetHitCollider() {
  HitCollider = ColliderObject::Ellipse(*this, {0.5f, 0.9f}, CenterOffset);
  MovePositionRatioRadius = 0.5f;
}

std::unique_ptr<UnitMind> UnitBase_PlayerCharacter::NewMind() {
  if (TeamForce == ::TeamForce::Force1) return std::make_unique<UnitMind_Hero>(*this);
  return std::make_unique<UnitMind_Opponent>(*this, Action<>(this, [this] { ChangeStyle(OtherStyle()); }));
}

void UnitBase_PlayerCharacter::SetSkillsForInitialize() {
  CurrentPresetIndex = m_battle.loadout.GetStartSetting(TeamForce).presetIndex;
  AddSlotSkills();
  RenewSkillSettings();
  AddEquipSkills();
}

// All that it can use in any set, so that each keeps its cooldown when the set changes.
void UnitBase_PlayerCharacter::AddSlotSkills() {
  for (const BattleLoadout::PresetSkill& skill : m_battle.loadout.GetPresetSkillList(TeamForce))
    SkillManager->AddSkill(skill.skillID, skill.slot, skill.level);
}

void UnitBase_PlayerCharacter::RenewSkillSettings() {
  SkillManager->ClearDefaultSkillList();
  SkillManager->ClearAllSkillSlots();
  for (const BattleLoadout::PresetSkill& skill : m_battle.loadout.GetPresetSkillList(TeamForce, CurrentStyle, CurrentPresetIndex))
    SkillManager->AddSkill(skill.skillID, skill.slot, skill.level);
}

void UnitBase_PlayerCharacter::AddEquipSkills() {
  const std::vector<BattleLoadout::Skill>& skills = m_battle.loadout.GetSkillList(TeamForce, ID);
  if (skills == m_equipSkills) return;  // they keep their cooldowns
  for (const auto& [id, _] : m_equipSkills) SkillManager->RemovePassive(id);
  m_equipSkills = skills;
  for (const auto& [id, level] : m_equipSkills) SkillManager->AddPassive(id, level);
}

void UnitBase_PlayerCharacter::ChangeStyle(StyleType _style) {
  const auto row = TableManager::Skill::GetBattleStyle(_style);
  if (_style == CurrentStyle || IsDeath() || !row) return;
  AnimationNames = {row->Idle_Animation, row->Walk_Animation, row->Die_Animation, row->Hit_Animation};
  CurrentStyle = _style;
  SkillManager->ExitCurrentInput();
  RenewSkillSettings();
}

void UnitBase_PlayerCharacter::ChangeSkillPreset(int32_t _preset) {
  if (IsDeath()) return;
  CurrentPresetIndex = _preset;
  RenewSkillSettings();
  SkillManager->SetAllSkillsCooltimeForPresetChange(m_battle.constants.PreSetSwap_SkillPenalty);
}

void UnitBase_PlayerCharacter::RenewLoadout() {
  if (IsDeath()) return;
  RenewStat_Default();
  AddSlotSkills();
  RenewSkillSettings();
  AddEquipSkills();
  if (m_skin != m_battle.loadout.GetUnitSkin(TeamForce)) RenewSkin();
}

void UnitBase_PlayerCharacter::SetHP(const BigInteger& _hp) {
  UnitBase::SetHP(_hp);
  if (TeamForce == ::TeamForce::Force1) m_battle.PlayerHPChangeEvent.Raise(HP, HP_Ratio);
}

DamageBonuses UnitBase_PlayerCharacter::GetDamageBonuses(BattleObjectBase& _attacked, ElementType _element, SkillType _skill) {
  DamageBonuses bonuses = UnitBase::GetDamageBonuses(_attacked, _element, _skill);
  if (CurrentStyle == StyleType::OneHandMeele) bonuses.style = TotalStat().OneHandMeeleDamage;
  if (CurrentStyle == StyleType::Magician) bonuses.style = TotalStat().MagicianDamage;
  return bonuses;
}
