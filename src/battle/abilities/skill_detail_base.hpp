#pragma once
#include "balance/skill_tables.hpp"
#include "base/registry.hpp"
#include "base/utils_battle.hpp"
#include "battle/basics/skill_info.hpp"
#include "battle/objects/battle_object_base.hpp"
#include "battle/objects/skill_range_target_info.hpp"

// One thing that a skill does: it hits an area, heals, sends out a projectile, moves somebody. The sentence of its row names
// its class, SkillDetail_ and that name; this base finds the target and the place, and gives the buffs of the row.
class SkillDetailBase : public BattlePart {
 public:
  void Initialize(BattleObjectBase& _owner, const SkillInfo& _skill, const SkillAim* _aim, const TableData_Skilldetail& _row);
  void StartSkillDetail();
  virtual void RenewEffectPower();  // after a change of the skill's level

  const TableData_Skilldetail& Row() const { return *m_row; }
  BattleObjectBase* CurrentTarget() const { return m_target.Get(); }

 protected:
  virtual void InitializeChild(const UtilsBattle::Params& /*params*/) {}
  virtual void StartSkillDetailChild() {}
  virtual void SetTarget();

  void SetTargetPosition();
  void SetSentencePosition();
  void SetOwnerTurn();
  bool UseInputPosition() const;  // the player has aimed
  Vector2 InputPosition() const;  // the owner's place outside of skills
  Vector2 GetSentencePosition() const { return m_sentencePosition + m_owner->Mirrored(m_offset); }
  const SkillInfo& Info() const { return *m_skill; }
  BattleBase& GetBattle() const;
  ColliderObject GetColliderWithTableAreaType() const;
  // A point beside the target on the side of whoever comes from there; where he stands, if he is that close already.
  static Vector2 NextTo(const BattleObjectBase& _target, Vector2 _targetCenter, Vector2 _from, float _ratio);

  // Work that comes later. It goes on when the detail is started anew, and ends with its owner.
  void AddNewDelayUpdate(float _seconds, Action<> _work);  // in battle frames
  struct Tick {
    float total, cycle;  // seconds
    Action<> work;
    float goneTotal = 0, goneCycle = 0;
  };
  void AddNewUpdateTick(Tick _tick);  // in steps of its own time; none without a cycle

  BattleObjectBase* m_owner = nullptr;
  const SkillInfo* m_skill = nullptr;
  const SkillAim* m_aim = nullptr;  // null outside of skills
  const TableData_Skilldetail* m_row = nullptr;
  float m_effectPower = 0;
  SkillRangeTargetInfo m_rangeTargetInfo;
  Ref<BattleObjectBase> m_target;
  Vector2 m_targetPosition, m_sentencePosition, m_offset;
  std::vector<BuffInfo> m_buffs;

 private:
  void BuffEffect(const BuffInfo& _buff);
  void UpdateDelay();
  void UpdateTick();
  std::vector<std::pair<float, Action<>>> m_delays;
  std::vector<std::shared_ptr<Tick>> m_ticks;
};

#define SKILL_DETAIL(Class) REGISTER(SkillDetailBase, Class)
