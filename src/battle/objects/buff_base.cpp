/*
 * Runs one buff's clock and hands start, pause, update and end on to the detail that its row's
 * first sentence names. A buff without a detail still takes up its place and runs out, but has no
 * effect.
 */
#include "battle/objects/buff_base.hpp"

#include "battle/basics/battle_utils.hpp"
#include "battle/basics/constants_battle.hpp"
#include "battle/objects/buff_detail_base.hpp"

BuffBase::BuffBase(BuffContainer& _container, BattleObjectBase* _caster, float _duration, const SkillInfo& _skill)
    : Container(_container), Caster(_caster), Skill(_skill), Duration(_duration), m_endsByTime(_duration > 0) {
  const TableData_Durationeffect& row = Container.Row;
  m_detail = Registry<BuffDetailBase>::Make("BuffDetail_" + row.Sentence1);
  if (m_detail)
    m_detail->Initialize(*this, row.EffectPower * UtilsBattle::GetEffectPowerMultValue(Skill.skillLevel), row.Sentence1_Parameter);
  // This duration is -1, so the clock never runs; leaving the current state removes the buff
  // instead.
  if (Duration == BuffManager::WhileInState) Container.Owner.Event_OnExitCurrentState.Add(this, &BuffBase::Remove);
}
BuffBase::~BuffBase() = default;

void BuffBase::StartBuff() {
  if (m_detail) m_detail->StartBuffDetail();
}
void BuffBase::PauseBuff() {
  if (m_detail) m_detail->PauseBuffDetail();
}
void BuffBase::UpdateBuff() {
  if (m_detail) m_detail->UpdateBuffDetail();
}

// Counts down only what began above 0, so Forever and WhileInState last until somebody removes
// them.
bool BuffBase::UpdateCooltime() {
  if (!m_endsByTime || IsCooltimePause) return true;
  Duration -= ConstantsBattle::DeltaTime;
  return Duration > 0;
}

void BuffBase::Remove() { Container.RemoveBuff(*this); }

void BuffBase::Dispose() {
  if (!m_detail) return;
  m_detail->Dispose();
  m_detail->End();
}
