#pragma once
#include "battle/abilities/skill_detail_base.hpp"

// A detail that reaches an area and does something to everybody in it: as it stands, a blow.
class SkillDetail_AttackBase : public SkillDetailBase {
 public:
  void SetMaxCollisionCount(int32_t _count);  // nobody is hit or sought more often

 protected:
  void InitializeChild(const UtilsBattle::Params& _params) override;
  void StartSkillDetailChild() override;

  void CollisionProcess();  // at the sentence's place
  virtual void GoCollisionEffect();
  virtual void CollisionEffect(BattleObjectBase& _hit);
  void GiveBuffsToHits();
  virtual DamageType GetDamageType() const { return DamageType::Attack; }

  SkillRangeTargetInfo m_attackRange;
  BattleObjects m_hits;  // of the last time; only for the moment

 private:
  void SetColliderRotation();
  void SetCollisionHitList();

  OwnerType m_statOwner = OwnerType::None;
  StatusType m_stat = StatusType::None;
};
