#pragma once
#include "battle/abilities/skill_detail_trigger.hpp"
#include "battle/objects/battle_object_base.hpp"

// A zone on the ground that works again and again while it lasts, with the strength of its caster, and ends with that one.
class GroundEffectBase : public BattleObjectBase {
 public:
  static GroundEffectBase* SpawnGroundEffect(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill);  // null for none
  GroundEffectBase(BattleObjectBase& _caster, const TableData_Groundeffectbase& _row, const SkillInfo& _skill);

  const TableData_Groundeffectbase& Row;
  void StartAllStartSkillDetails() { m_startDetails.StartSkillDetailsAll(); }  // when it lies in its place

  BattleObjectBase* Owner() override { return m_caster.Get(); }
  BattleObjectStat_Total& TotalStat() override;
  void RemoveObject() override;

 private:
  void InitializeChild() override;
  void UpdateChild_ObjectSpeed() override;
  void UpdateObjectSpeed() override { SetObjectSpeed(1); }  // nothing slows it

  Ref<BattleObjectBase> m_caster;
  SkillDetailTrigger m_tickDetails, m_startDetails;
  float m_playTime = 0, m_tickTime = 0;
};
