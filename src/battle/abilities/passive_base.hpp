#pragma once
#include "balance/skill_tables.hpp"
#include "battle/abilities/skill_detail_trigger.hpp"

class PassiveConditionBase;

// A skill that starts by itself whenever its condition holds and it has cooled down; without a cooldown once.
class PassiveBase : public BattlePart {
 public:
  PassiveBase(BattleObjectBase& _owner, const TableData_Skillbase& _row, int32_t _level);
  ~PassiveBase() override;

  const TableData_Skillbase& Row;
  BattleObjectBase& Owner;
  void SetSkillLevel(int32_t _level) { m_trigger.SetSkillLevel(_level); }
  void UpdatePassive();  // each step of the unit's own time
  bool IsReady() const { return m_cooltime <= 0; }
  void StartPassive();
  void SetCooltime();
  void RemoveInit();  // nothing starts it any more

 private:
  void StartVisualEffect();

  SkillDetailTrigger m_trigger;
  std::unique_ptr<PassiveConditionBase> m_condition;  // null for one that nobody knows: the passive never starts
  float m_cooltime = 0;
};
