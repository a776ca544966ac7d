#include "base/utils_battle.hpp"
#include "battle/objects/battle_object_base.hpp"

bool BattleObjectBase::SetFlag(BattleObjectFlag _flag, bool _isOn) {
  const uint32_t before = m_flags, bit = static_cast<uint32_t>(_flag);
  m_flags = _isOn ? m_flags | bit : m_flags & ~bit;
  return m_flags > before;
}

void BattleObjectBase::CheckInvincible() {
  SetFlag(BattleObjectFlag::Invincible, static_cast<bool>(m_invincible));
  CheckTenacity();
  CheckImmuneCC();
}
void BattleObjectBase::CheckInvisible() { SetFlag(BattleObjectFlag::Invisible, static_cast<bool>(m_invisible)); }

void BattleObjectBase::CheckTenacity() {
  const bool was = Tenacity();
  if (SetFlag(BattleObjectFlag::Tenacity, m_tenacity || Invincible())) Buffs.RemoveBuffForce(DurationEffectType::DeBuff);
  if (was != Tenacity()) CheckShader();
  CheckImmuneCC();
}

void BattleObjectBase::CheckImmuneCC() {
  if (!SetFlag(BattleObjectFlag::ImmuneCC, m_immuneCC || Invincible() || Tenacity())) return;
  Buffs.RemoveBuffForce(DurationEffectType::CrowdControl);
  Buffs.RemoveBuffForce(DurationEffectType::HardCrowdControl);
}

void BattleObjectBase::SetInvincible_Origin(bool _isOn) {
  m_invincible.origin = _isOn;
  CheckInvincible();
}
void BattleObjectBase::SetInvincible_SyncToolEvent(bool _isOn) {
  m_invincible.syncTool = _isOn;
  CheckInvincible();
}
void BattleObjectBase::AddInvincible_BuffStack(int32_t _count) {
  m_invincible.buffs += _count;
  CheckInvincible();
}
void BattleObjectBase::SetInvisible_Origin(bool _isOn) {
  m_invisible.origin = _isOn;
  CheckInvisible();
}
void BattleObjectBase::SetInvisible_SyncToolEvent(bool _isOn) {
  m_invisible.syncTool = _isOn;
  CheckInvisible();
}
void BattleObjectBase::AddInvisible_BuffStack(int32_t _count) {
  m_invisible.buffs += _count;
  CheckInvisible();
}
void BattleObjectBase::AddTenacity_BuffStack(int32_t _count) {
  m_tenacity.buffs += _count;
  CheckTenacity();
}
void BattleObjectBase::SetImmuneCC_Origin(bool _isOn) {
  m_immuneCC.origin = _isOn;
  CheckImmuneCC();
}
void BattleObjectBase::AddChillCC_BuffStack(int32_t _count) {
  m_chillCount += _count;
  SetFlag(BattleObjectFlag::Chill, m_chillCount > 0);
  CheckShader();
}

void BattleObjectBase::SetFlags(std::string_view _names) {
  for (const std::string& name : UtilsBattle::SplitWithDelimiter_ReturnString(_names)) {
    if (name == "Invincible") SetInvincible_Origin(true);
    else if (name == "EnableFieldOut") SetEnableFieldOut(true);
    else if (name == "ImmuneCrowdControl") SetImmuneCC_Origin(true);
    else if (name == "ImmuneDeath") SetImmuneDeath_Origin(true);
  }
}

void BattleObjectBase::AllOffSyncToolETCOptions() {
  SetInvincible_SyncToolEvent(false);
  SetInvisible_SyncToolEvent(false);
  IsHitColliderActive = true;
  m_ignoresHitStop = false;
}
