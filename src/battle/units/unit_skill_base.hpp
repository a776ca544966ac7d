#pragma once
#include "balance/skill_tables.hpp"
#include "battle/abilities/skill_detail_trigger.hpp"
#include "battle/units/unit_state_base.hpp"

// One skill of a unit. It is the unit's state while it is used; its timeline starts its details. It cools down from its end
// on, and it can be aimed by hand.
class UnitSkillBase : public UnitStateBase, public SkillAim {
 public:
  UnitSkillBase(UnitBase& _owner, const TableData_Skillbase& _row, int32_t _level);
  ~UnitSkillBase() override;

  const TableData_Skillbase& Row;
  int32_t ID() const { return Row.ID; }
  bool IsDefaultSkill() const { return Row.SkillType == SkillType::DefaultSkill; }
  const SkillInfo& Info() const { return m_trigger.Info(); }
  void SetSkillLevel(int32_t _level) { m_trigger.SetSkillLevel(_level); }

  bool CheckSkillEnable(bool _isAutoUse);  // asked by a mind, and out of reach: the unit wants to come closer
  bool CheckSkillRange();
  bool IsSkillStart() const { return m_isStarted; }
  void StartSkillDetails(uint32_t _flag);  // bit 0: the first one

  float CooltimeMax() const { return Row.CoolTime; }
  float CurrentCooltime() const { return m_cooltime; }
  void SetCurrentCooltime(float _seconds) { m_cooltime = std::max(_seconds, 0.f); }
  bool IsDisable = false;       // buffs forbid its kind
  bool IsInputDisable() const;  // … or the unit is not itself
  bool CanBePressed() const;    // its button is free: no other skill goes on or is being aimed

  // Aiming by hand.
  void UseByHand(Vector2 _aim);  // the place counts for skills that are aimed
  void UpdateSkillInputPressDown();
  void UpdateSkillInputDrag(Vector2 _offset);  // of the finger since then
  void UpdateAim();                            // until it is pulled, it aims by itself
  void UpdateSkillInputPressUp(bool _isOnButton);
  void ExitInput();
  bool IsAiming() const { return m_isAiming; }  // its marks are on the ground, at RecentInputPosition
  Vector2 RecentInputPosition;
  Vector2 InputLimitRangeSize() const;

 private:
  void StartStateChild() override;
  void UpdateStateChild() override { m_isInputReady = false; }
  void ExitStateChild() override;
  void SetInput(Vector2 _position);
  void SetInputAuto();
  BattleObjectBase* FindTarget() const;
  Vector2 FindAim() const;
  Vector2 WithinLimit(Vector2 _offset) const;

  SkillDetailTrigger m_trigger;
  SkillRangeTargetInfo m_findTargetInfo;
  float m_cooltime;
  bool m_isStarted = false;
  bool m_isInputReady = false;
  bool m_isAiming = false, m_isPulled = false;
};
