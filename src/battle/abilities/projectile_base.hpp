#pragma once
#include "battle/abilities/skill_detail_trigger.hpp"
#include "battle/objects/battle_object_base.hpp"

// Something that flies: straight ahead or after its target, until it has hit, gone far enough or lost its time. What it does to
// those it meets are details of its own; they reckon with the present strength of its caster, and end with that one.
class ProjectileBase : public BattleObjectBase {
 public:
  // One of the class for the kind that its row names; null where nothing flies.
  static ProjectileBase* SpawnProjectile(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill);
  ProjectileBase(BattleObjectBase& _caster, const TableData_Projectile& _row, const SkillInfo& _skill);

  const TableData_Projectile& Row;
  std::string EffectName = Row.VisualEffectName;  // how it looks
  void Start(Vector2 _position, Vector2 _goal, BattleObjectBase* _target);
  void AddRotate(float _degrees);

  BattleObjectBase* Owner() override { return m_caster.Get(); }
  BattleObjectStat_Total& TotalStat() override;
  void RemoveObject() override;

 protected:
  virtual bool CheckCollision();
  virtual void CollisionProcess();

  void SetProjectileTarget(BattleObjectBase* _target);
  void FaceGoal();

  SkillDetailTrigger m_collisionDetails, m_destroyDetails;
  std::optional<SkillRangeTargetInfo> m_collisionInfo;  // none for one that meets nobody
  Ref<BattleObjectBase> m_target;
  int32_t m_collisionCount = 0;

 private:
  void InitializeChild() override;
  void RenewStat_Default_Child() override { DefaultStat.MaxHealthPoint = 99999; }
  void UpdateChild_ObjectSpeed() override;
  bool Move(float _speed);  // false if that was its end
  void Steer();
  bool IsOver();

  Ref<BattleObjectBase> m_caster;
  Vector2 m_goal;
  Vector2 m_goalOffset;  // flies beside those it was sent out with
  float m_moveSpeed = Row.MoveSpeed, m_rotationSpeed = Row.RotationSpeed;
  float m_playTime = 0, m_collisionDelay = 0, m_distance = 0;
  bool m_hasCollided = false;  // in this bit of its way
};
