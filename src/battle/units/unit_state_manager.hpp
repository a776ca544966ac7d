#pragma once
#include "battle/units/unit_state_base.hpp"

// What a unit does now. The dead stay dead, and whoever is stunned is so until the last stun is over.
class UnitStateManager {
 public:
  explicit UnitStateManager(UnitBase& _owner) : m_owner(_owner) {}

  void StartState(UnitState _state);  // also anew; for Skill, what the skill manager has just started
  void Update();
  void JumpTimeline(float _time);

  UnitState CurrentStateEnum() const { return m_current; }
  UnitState PrevStateEnum() const { return m_previous; }
  bool CheckStateEnable(UnitState _state) const { return !IsDeathState() && _state != UnitState::None; }
  bool IsDeathState() const { return m_current == UnitState::Death || m_current == UnitState::Death_Boss; }
  bool IsStun() const { return m_current == UnitState::Stun; }
  bool IsStateCC() const { return IsStun() || m_current == UnitState::Groggy_In || m_current == UnitState::Groggy_Out; }

  bool AddStun();  // false for the immune
  void RemoveStun();

 private:
  UnitStateBase& Find(UnitState _state);

  UnitBase& m_owner;
  UnitState m_current = UnitState::None, m_previous = UnitState::None;
  UnitStateBase* m_state = nullptr;
  std::map<UnitState, std::unique_ptr<UnitStateBase>> m_states;
  int32_t m_stuns = 0;
};
