#pragma once
#include "balance/skill_tables.hpp"
#include "base/event.hpp"
#include "battle/objects/battle_object_base.hpp"
#include "battle/objects/buff_base.hpp"

// All buffs of one kind on one object. Only so many work at once, those of the highest level; the others wait, and their time
// runs out all the same.
class BuffContainer {
 public:
  BuffContainer(BattleObjectBase& _owner, const TableData_Durationeffect& _row) : Owner(_owner), Row(_row) {}

  void AddBuff(BattleObjectBase* _caster, float _duration, const SkillInfo& _skill);
  void RemoveBuff(BuffBase& _buff);
  void RemoveAll();
  void Update();

  size_t BuffCount() const { return m_buffs.size(); }
  size_t BuffCount_Enabled() const { return m_inUse.size(); }
  std::pair<float, float> GetMinMaxDuration() const;  // of all, 9999 for one without end

  BattleObjectBase& Owner;
  const TableData_Durationeffect& Row;
  Ref<BattleObjectBase> Caster;  // who brought the first of those that are there

  Event<> OnDotUpdate;  // burns and the like tick together
  float DotClockTime = 0;

 private:
  void Use(BuffBase& _buff);
  BuffBase* LowestInUse() const;

  std::vector<std::unique_ptr<BuffBase>> m_buffs;  // in the order in which they came
  std::vector<BuffBase*> m_inUse, m_waiting;
  float m_dotTime = 0;
};
