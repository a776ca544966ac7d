#pragma once
#include "battle/objects/battle_object_base.hpp"
#include "battle/objects/skill_range_target_info.hpp"

namespace UtilsBattle {
bool CheckTargetEnable(const BattleObjectBase* _target, TeamForce _caster);  // alive, and to be seen by that side
}

// Tells whom an area reaches. Bodies stand where they stood at the end of the last battle frame, so a hit never depends on who
// moved first, and nobody meets a newcomer before that.
class BattleTargets {
 public:
  void Refresh(const std::vector<std::unique_ptr<BattleObjectBase>>& _units);
  void Clear();

  // By their UniqueID. Whoever sent out an area is asked for the side that it means.
  BattleObjects GetCollisionObjectList(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info, CollisionMode _mode) const;
  BattleObjectBase* GetCollisionTarget(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info) const;  // null for none
  bool CheckTargetInRangeSize(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info,
                              const BattleObjectBase* _only = nullptr) const;

 private:
  BattleObjects Overlap(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info) const;

  OverlapField m_field;
  BattleObjects m_bodies;  // by their number in the field
};
