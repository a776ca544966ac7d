#include "battle/units/unit_base_boss_monster.hpp"

#include "balance/index/dungeons.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/objects/battle_view.hpp"
#include "battle/units/boss_unit_skill_manager.hpp"
#include "battle/units/unit_base_player_character.hpp"
#include "core/time_manager.hpp"

using namespace UtilsBattle;

namespace {
void AddGroggyBuffs(BattleObjectBase& _receiver, std::string_view _buffs) {  // "buff,seconds||…"
  const SkillInfo info{.skillLevel = ConstantsBattle::GROGGY_BUFF_LEVEL};
  for (const std::string& entry : SplitWithDelimiter_ReturnString(_buffs)) {
    const std::vector<float> parts = SplitWithDelimiter_ReturnFloat(entry, ",");
    if (parts.size() >= 2) _receiver.Buffs.AddBuff(nullptr, static_cast<int32_t>(parts[0]), parts[1], info);
  }
}
}

std::unique_ptr<UnitSkillManager> UnitBase_BossMonster::NewSkillManager() {
  if (m_battle.CurrentContentsType == ContentsType::BossBattle)
    m_row = TableManager::BossBattle::FindBossBattleWithID(m_battle.CurrentNumber).Get();
  if (!m_row) return UnitBase_EnemyMonster::NewSkillManager();
  return std::make_unique<BossUnitSkillManager>(*this, m_row->BossSkillPattern);
}

void UnitBase_BossMonster::InitializeSkeleton() {
  UnitBase_EnemyMonster::InitializeSkeleton();
  if (!anim.GetData()) return;
  for (const SkeletonData::Bone& bone : anim.GetData()->bones)
    if (bone.name.starts_with("center")) m_centerOffsets.push_back(RoundDotTwo(anim.BonePosition(anim.FindBone(bone.name))));
}

void UnitBase_BossMonster::SetHitCollider() {
  UnitBase_EnemyMonster::SetHitCollider();
  MovePositionRatioRadius = RoundDotTwo(std::min(Row.SizeX, Row.SizeY));
}

Vector2 UnitBase_BossMonster::GetCenterPositionWithCasterPosition(Vector2 _caster) const {
  if (m_centerOffsets.empty()) return CenterPosition();
  const auto distance = [&](Vector2 _offset) { return GetDistance(_caster, RootPosition + _offset); };
  return RootPosition + *std::ranges::min_element(m_centerOffsets, {}, distance);
}

void UnitBase_BossMonster::AddGroggy(float _amount) {
  if (!m_row || m_row->BossMaxGroggy <= 0 || IsGroggy() || IsDeath()) return;
  m_groggy += _amount;
  if (m_groggy < m_row->BossMaxGroggy) return;
  m_groggy = 0;
  anim.animation.NamedEvent.Add(this, &UnitBase_BossMonster::OnNamedEvent);
  StartState(UnitState::Groggy_In);
  m_battle.clock.AddTimer(TimeKey::GroggyOut + std::to_string(UniqueID), m_row->BossGroggyTime,
                          Action<>(this, [this] { StartState(UnitState::Groggy_Out); }));
  AddGroggyBuffs(*this, m_row->BossGroggyBuff_Boss);
  if (UnitBase* hero = m_battle.field.PlayerUnit().Get()) AddGroggyBuffs(*hero, m_row->BossGroggyBuff_PC);
}

float UnitBase_BossMonster::GroggyGauge() const {
  if (!m_row || m_row->BossMaxGroggy <= 0 || CurrentState() == UnitState::Groggy_In) return 0;
  return 1 - m_groggy / m_row->BossMaxGroggy;
}

void UnitBase_BossMonster::OnNamedEvent(const std::string& _name) {
  if (!EqualInAnyCase(_name, "groggy")) return;
  anim.animation.NamedEvent.Remove(this, &UnitBase_BossMonster::OnNamedEvent);
  BattleView::Get().SpawnEffectToPosition(ConstantsBattle::GroggyEffect, StunEffectPosition());
}

void UnitBase_BossMonster::StartDeathState() {
  const auto& others = m_battle.field.GetUnitListWithTeamForce(TeamForce);
  const bool isLast =
      std::ranges::none_of(others, [this](const UnitBase* _unit) { return _unit != this && _unit->IsBoss() && !_unit->IsDeath(); });
  StartState(EnableDeathSlowEffect && isLast ? UnitState::Death_Boss : UnitState::Death);
}
