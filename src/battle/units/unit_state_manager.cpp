#include "battle/units/unit_state_manager.hpp"

#include "base/registry.hpp"
#include "battle/units/unit_base.hpp"

void UnitStateManager::StartState(UnitState _state) {
  if (IsDeathState()) return;
  UnitStateBase* next = _state == UnitState::Skill ? m_owner.SkillManager->CurrentSkill() : &Find(_state);
  if (!next) return;
  if (m_state) m_state->ExitState();
  if (IsDeathState()) return;  // what ended with it was its last support
  m_state = next;
  m_previous = std::exchange(m_current, _state);
  if (_state != UnitState::Skill) next->StartState();
}

UnitStateBase& UnitStateManager::Find(UnitState _state) {
  std::unique_ptr<UnitStateBase>& state = m_states[_state];
  if (!state) state = Registry<UnitStateBase, UnitBase&>::Make("UnitState_" + ToText(_state), m_owner);
  if (!state) throw std::logic_error("no state is called " + ToText(_state));
  return *state;
}

void UnitStateManager::Update() {
  if (m_state) m_state->UpdateState();
}
void UnitStateManager::JumpTimeline(float _time) {
  if (m_state) m_state->JumpTimeline(_time);
}

bool UnitStateManager::AddStun() {
  if (m_owner.ImmuneCC()) return false;
  m_stuns++;
  StartState(UnitState::Stun);
  return true;
}
void UnitStateManager::RemoveStun() { StartState(--m_stuns > 0 ? UnitState::Stun : UnitState::Idle); }
