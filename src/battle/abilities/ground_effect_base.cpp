/*
 * Creates zones on the ground, hands them to the battle field and runs their skill details at
 * intervals. Each update first checks whether the caster still lives and the duration still runs,
 * then whether a tick is due. The start details are only loaded here; they run when
 * StartAllStartSkillDetails is called.
 */
#include "battle/abilities/ground_effect_base.hpp"

#include "balance/index/skills.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/objects/battle_view.hpp"

GroundEffectBase::GroundEffectBase(BattleObjectBase& _caster, const TableData_Groundeffectbase& _row, const SkillInfo& _skill)
    : BattleObjectBase(_caster.GetBattle(), BattleObjectType::GroundEffect),
      Row(_row),
      m_caster(&_caster),
      m_tickDetails(*this, _skill),
      m_startDetails(*this, _skill) {}

GroundEffectBase* GroundEffectBase::SpawnGroundEffect(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill) {
  BattleBase& battle = _caster.GetBattle();
  const auto row = TableManager::Skill::FindGroundEffectBaseWithID(_id);
  if (!row) battle.NameFault("there is no ground effect " + std::to_string(_id));
  // A full field also gives null, but without naming a fault, so callers must expect null even for
  // a valid ID.
  if (!row || battle.field.GroundEffectList().size() >= BattleField::MostAtOnce) return nullptr;
  auto effect = std::make_unique<GroundEffectBase>(_caster, *row, _skill);
  effect->Initialize(_id, _caster.TeamForce);
  // The field owns the effect from here on; the pointer returned is read back from its list.
  battle.field.AddGroundEffect(std::move(effect));
  return battle.field.GroundEffectList().back();
}

void GroundEffectBase::InitializeChild() {
  SetInvisible_Origin(true);
  MovePositionRatioRadius = 0;
  m_tickDetails.AddSkillDetail(Row.TickSkillDetailN);
  m_startDetails.AddSkillDetail(Row.StartSkillDetailN);
  BattleView::Get().PlaySound(Row.StartSound);
}

// Without a caster its own stat stands in, so the reference is valid either way.
BattleObjectStat_Total& GroundEffectBase::TotalStat() { return m_caster ? m_caster->TotalStat() : m_totalStat; }

void GroundEffectBase::UpdateChild_ObjectSpeed() {
  constexpr float deltaTime = ConstantsBattle::DeltaTime;
  if (!m_caster || m_caster->IsDeath()) return RemoveObject();
  m_playTime += deltaTime;
  if (m_playTime > Row.Duration) return RemoveObject();
  if (m_playTime < Row.StartDelay || m_playTime > Row.TickEndDuration) return;
  if (m_tickTime > 0) m_tickTime -= deltaTime;
  if (m_tickTime > 0) return;
  // The timer starts at 0, so the first tick comes as soon as the start delay is over. It is set
  // anew rather than added to, so what it ran below zero is dropped.
  m_tickTime = Row.TickInterval;
  m_tickDetails.StartSkillDetailsAll();
}

void GroundEffectBase::RemoveObject() {
  if (!IsRemoved()) m_battle.field.RemoveGroundEffect(*this);
}
