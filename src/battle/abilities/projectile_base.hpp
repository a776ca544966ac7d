#pragma once
#include "battle/abilities/skill_detail_trigger.hpp"
#include "battle/objects/battle_object_base.hpp"

// Something that flies: straight ahead or after its target, until it has hit, gone far enough or lost its time. What it does to
// those it meets are details of its own; they reckon with the present strength of its caster, and end with that one.
class ProjectileBase : public BattleObjectBase {
 public:
  // The class for the kind that the row names.
  static std::unique_ptr<ProjectileBase> New(BattleObjectBase& _caster, const TableData_Projectile& _row, const SkillInfo& _skill);
  ProjectileBase(BattleObjectBase& _caster, const TableData_Projectile& _row, const SkillInfo& _skill);
  ~ProjectileBase() override;

  const TableData_Projectile& Row;
  std::string EffectName;  // how it looks
  void SetPositionAndRotationForStart(Vector2 _position, Vector2 _goal);
  void SetProjectileTarget(BattleObjectBase* _target);
  void AddRotate(float _degrees) { Turn(Rotation + _degrees); }

  BattleObjectBase* Owner() override { return m_caster.Get(); }
  BattleObjectStat_Total& TotalStat() override;
  void RemoveObject() override;

 protected:
  virtual bool CheckCollision();
  virtual void CollisionProcess();
  virtual void BeforeRemoval() {}

  BattleObjectBase* Target() const { return m_target.Get(); }
  void FaceGoal();
  SkillDetailTrigger m_collisionDetails, m_destroyDetails;
  std::optional<SkillRangeTargetInfo> m_collisionInfo;  // none for one that meets nobody
  int32_t m_collisionCount = 0;

 private:
  void InitializeChild() override;
  void RenewStat_Default_Child() override;
  void UpdateChild_ObjectSpeed() override;
  bool UpdateMove(float _speed);  // false if that was its end
  void UpdateRotation();
  bool IsOver();
  void Turn(float _degrees);
  void SetGoal(Vector2 _goal);

  Ref<BattleObjectBase> m_caster;
  Ref<BattleObjectBase> m_target;
  Vector2 m_goal;
  Vector2 m_spawnOffset, m_turnedSpawnOffset;
  float m_moveSpeed, m_rotationSpeed;
  float m_playTime = 0, m_collisionDelay = 0, m_distance = 0;
  bool m_hasCollided = false;  // in this bit of its way
};
