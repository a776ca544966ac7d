#include "battle/abilities/ground_effect_base.hpp"
#include "battle/abilities/skill_detail_base.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

// Details that move whoever uses them.
namespace {
// To a place that the player has aimed at, or next to the target.
class SkillDetail_MoveToPosition : public SkillDetailBase {
 protected:
  virtual Vector2 Goal() const {
    if (UseInputPosition() || !m_target) return InputPosition();
    const Vector2 center = m_owner->CenterPosition();
    return NextTo(*m_target, m_target->GetCenterPositionWithCasterPosition(center), center, m_ratio);
  }
  void StartSkillDetailChild() override {
    const Vector2 goal = Goal();
    m_owner->SetDirectionWithTargetPosition(goal);
    MoveTo(goal);
  }
  // As far as the area is wide, towards where the player aims or where the target is.
  Vector2 GoalInDirection() const {
    const Vector2 center = m_owner->CenterPosition();
    const Vector2 aim = UseInputPosition() ? InputPosition()
                        : m_target         ? m_target->GetCenterPositionWithCasterPosition(center)
                                           : m_targetPosition;
    return center + GetNormalizedDirection(center, aim) * m_row->AreaSizeX;
  }
  virtual void MoveTo(Vector2 _goal) = 0;

  float m_ratio = 0;
};

class SkillDetail_Flash_Position : public SkillDetail_MoveToPosition {  // at once
  void InitializeChild(const Params& _params) override { m_ratio = ParseFloat(_params, 0); }
  void MoveTo(Vector2 _goal) override { m_owner->SetPosition(_goal); }
};
SKILL_DETAIL(SkillDetail_Flash_Position);

class SkillDetail_Flash_Direction : public SkillDetail_Flash_Position {
  Vector2 Goal() const override { return GoalInDirection(); }
};
SKILL_DETAIL(SkillDetail_Flash_Direction);

class SkillDetail_Rush_Position : public SkillDetail_MoveToPosition {  // in a dash
 protected:
  void InitializeChild(const Params& _params) override {
    m_ratio = ParseFloat(_params, 0);
    m_speed = ParseFloat(_params, 1);
  }
  void MoveTo(Vector2 _goal) override { m_owner->SetRush(_goal, m_speed, m_owner, true); }

  float m_speed = 0;
};
SKILL_DETAIL(SkillDetail_Rush_Position);

class SkillDetail_Rush_Direction : public SkillDetail_Rush_Position {
  void InitializeChild(const Params& _params) override { m_speed = ParseFloat(_params, 0); }
  Vector2 Goal() const override { return GoalInDirection(); }
};
SKILL_DETAIL(SkillDetail_Rush_Direction);

// When it is there, the skill goes on from a certain moment.
class SkillDetail_Rush_Position_TimeLineJump : public SkillDetail_Rush_Position {
  void InitializeChild(const Params& _params) override {
    SkillDetail_Rush_Position::InitializeChild(_params);
    m_jumpTime = ParseFloat(_params, 2);
  }
  void MoveTo(Vector2 _goal) override {
    m_owner->SetRush(_goal, m_speed, m_owner, true, Action<>(this, [this] {
                       if (UnitBase* unit = m_owner->Unit()) unit->StateManager.JumpTimeline(m_jumpTime);
                     }));
  }
  float m_jumpTime = 0;
};
SKILL_DETAIL(SkillDetail_Rush_Position_TimeLineJump);

// The next two steer what lies on the ground.
class SkillDetail_GroundEffect_Rush_Direction : public SkillDetail_Rush_Position {
  void InitializeChild(const Params& _params) override {
    m_from = ParseEnum(_params, 0, OwnerType::Self);
    m_to = ParseEnum(_params, 1, OwnerType::Self);
    m_distance = ParseFloat(_params, 2);
    m_speed = ParseFloat(_params, 3);
  }
  Vector2 Goal() const override {
    m_owner->ClearKnockBack();
    return m_owner->CenterPosition() + GetNormalizedDirection(PositionOf(m_from), PositionOf(m_to)) * m_distance;
  }

 protected:
  Vector2 PositionOf(OwnerType _type) const {
    const BattleObjectBase* object = _type == OwnerType::Caster ? m_owner->Owner() : _type == OwnerType::Target ? m_target.Get() : m_owner;
    return (object ? object : m_owner)->CenterPosition();
  }

 private:
  OwnerType m_from = OwnerType::Self, m_to = OwnerType::Self;
  float m_distance = 0;
};
SKILL_DETAIL(SkillDetail_GroundEffect_Rush_Direction);

class SkillDetail_GroundEffect_Rush_Position : public SkillDetail_GroundEffect_Rush_Direction {  // follows somebody while it lasts
  void InitializeChild(const Params& _params) override {
    m_moveCycle = ParseFloat(_params, 0);
    m_follows = ParseEnum(_params, 1, OwnerType::Self);
    m_speed = ParseFloat(_params, 2);
    m_keepsTarget = ParseBool(_params, 3, true);
    m_targetCycle = ParseFloat(_params, 4);
  }
  void StartSkillDetailChild() override {
    const auto* ground = dynamic_cast<const GroundEffectBase*>(m_owner);
    const float duration = ground ? ground->Row.Duration : 0;
    AddNewUpdateTick({duration, m_moveCycle, Action<>(this, &SkillDetail_GroundEffect_Rush_Position::Follow)});
    AddNewUpdateTick({duration, m_targetCycle, Action<>(this, &SkillDetail_GroundEffect_Rush_Position::RenewTarget)});
  }
  void Follow() {
    m_owner->ClearKnockBack();
    const Vector2 goal = PositionOf(m_follows);
    m_owner->SetDirectionWithTargetPosition(goal);
    MoveTo(goal);
  }
  void RenewTarget() {
    if (!m_keepsTarget || !CheckTargetEnable(m_target.Get(), m_owner->TeamForce)) SetTarget();
  }
  OwnerType m_follows = OwnerType::Self;
  float m_moveCycle = 0, m_targetCycle = 0;
  bool m_keepsTarget = true;
};
SKILL_DETAIL(SkillDetail_GroundEffect_Rush_Position);
}
