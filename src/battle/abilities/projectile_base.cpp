/*
 * Makes flying objects from table rows and moves them along until something ends them.
 * SpawnProjectile picks the class by the row's type and hands the object to the field; Start then
 * gives it a place, a goal and a heading. Each step of its own time runs Move in short pieces,
 * which look for a collision and for the end, and then steers and changes the speed. What it does
 * comes from two sets of details, one started by a collision and one by the removal. The kinds at
 * the bottom change what counts as a collision or when it takes effect.
 */
#include "battle/abilities/projectile_base.hpp"

#include "balance/index/actors.hpp"
#include "battle/abilities/skill_detail_attack_base.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/objects/battle_view.hpp"

using namespace UtilsBattle;
constexpr float DeltaTime = ConstantsBattle::DeltaTime;

namespace {
// The angle is rounded at each stage, so it is slightly coarse: straight up gives 1.57 * 57.3 =
// 89.96 degrees, not 90.
float AngleOf(Vector2 _direction) {  // counter-clockwise from the right
  const Vector2 direction = RoundDotTwo(_direction);
  return RoundDotTwo(RoundDotTwo(Atan2(direction.y, direction.x)) * 57.3f);
}
Vector2 DirectionOf(float _angle) { return {Cos(_angle * 0.017453292f), Sin(_angle * 0.017453292f)}; }

// For any other shape the result is empty; m_collisionInfo then stays unset and CheckCollision
// finds nobody. A circle takes its size from x alone.
std::optional<ColliderObject> FindArea(const ProjectileBase& _projectile) {
  const Vector2 size = _projectile.Row.Size;
  switch (_projectile.Row.Shape) {
    case AreaType::Circle: return ColliderObject::Circle(_projectile, size.x);
    case AreaType::Box: return ColliderObject::Box(_projectile, size);
    case AreaType::Ellipse: return ColliderObject::Ellipse(_projectile, size);
    default: return {};
  }
}
}

// Both sets of details get the projectile itself as their owner, so they act from where it flies,
// while Owner() leads on to the caster.
ProjectileBase::ProjectileBase(BattleObjectBase& _caster, const TableData_Projectile& _row, const SkillInfo& _skill)
    : BattleObjectBase(_caster.GetBattle(), BattleObjectType::Projectile),
      Row(_row),
      m_collisionDetails(*this, _skill),
      m_destroyDetails(*this, _skill),
      m_caster(&_caster) {}

void ProjectileBase::InitializeChild() {
  SetInvincible_Origin(true);
  SetInvisible_Origin(true);
  SetEnableFieldOut(true);
  SetDirection(DirectionType::RIGHT);
  m_collisionDetails.AddSkillDetail(Row.SkillDetail);
  m_destroyDetails.AddSkillDetail(Row.DestroySkillDetail);
  SkillDetailBase* first = m_collisionDetails.SkillDetailFirst();
  // The hit limit reaches only the first detail, and only if that one is an attack.
  if (auto* attack = dynamic_cast<SkillDetail_AttackBase*>(first)) attack->SetMaxCollisionCount(Row.MaxHitCount);
  const auto area = FindArea(*this);
  // The first detail decides whom the projectile can meet. Without a detail or a usable shape
  // there is no collision at all, and it flies until another limit ends it.
  if (first && area) m_collisionInfo = {.collider = *area, .targetType1 = first->Row().TargetType1};
}

// The five attack values are copied afresh on each call, so a change in the caster counts for
// projectiles already in the air. Once the caster is gone, the values of the last call remain.
BattleObjectStat_Total& ProjectileBase::TotalStat() {
  if (!m_caster) return m_totalStat;
  const BattleObjectStat& caster = m_caster->TotalStat();
  m_totalStat.Attack = caster.Attack;
  m_totalStat.CriticalChance = caster.CriticalChance;
  m_totalStat.CriticalMultiplier = caster.CriticalMultiplier;
  m_totalStat.MinDamage = caster.MinDamage;
  m_totalStat.MaxDamage = caster.MaxDamage;
  return m_totalStat;
}

void ProjectileBase::Start(Vector2 _position, Vector2 _goal, BattleObjectBase* _target) {
  Vector2 offset = m_battle.random.GetRandom(Row.SpawnOffsetMin, Row.SpawnOffsetMax);
  const bool isToRight = m_caster && m_caster->Direction == DirectionType::RIGHT;
  // The row's offsets are meant for a caster who doesn't face right; for one who does, x is
  // mirrored.
  if (isToRight) offset.x = -offset.x;
  if (Row.OffsetRotation) {
    // Lays the offset along the line of flight: a turn by the axis angle, then a flip of y. The
    // quarter turn changes sign with the caster's facing, as x has already been mirrored above.
    const Vector2 axis = DirectionOf(GetAngle(GetNormalizedDirection(_position, _goal)) + (isToRight ? 90.f : -90.f));
    offset = {offset.x * axis.x - offset.y * axis.y, -offset.x * axis.y - offset.y * axis.x};
  }
  const Vector2 start = RoundDotTwo(_position + offset);
  SetPosition(start);
  // Must come before the goal is set, because the goal takes the same shift and the path stays
  // parallel. Sent from (0, 0) to (5, 0) with an offset of (0, 1), it starts at (0, 1) and heads
  // for (5, 1).
  if (Row.SyncTargetOffset) m_goalOffset = RoundDotTwo(start - _position);
  m_goal = _goal + m_goalOffset;
  FaceGoal();
  // The spread is added after FaceGoal, which overwrites Rotation. The target is set last: it
  // moves the goal for steering and arrival, but leaves this first heading alone.
  AddRotate(m_battle.random.GetRandom(Row.SpawnRotationMin, Row.SpawnRotationMax));
  SetProjectileTarget(_target);
}

void ProjectileBase::SetProjectileTarget(BattleObjectBase* _target) {
  m_target = _target;
  // Without a target the old goal stays, so the projectile still has a point to fly to.
  if (_target) m_goal = _target->CenterPosition() + m_goalOffset;
}

void ProjectileBase::FaceGoal() { Rotation = AngleOf(GetNormalizedDirection(CenterPosition(), m_goal)); }
void ProjectileBase::AddRotate(float _degrees) { Rotation = RoundDotTwo(Rotation + _degrees); }

void ProjectileBase::UpdateChild_ObjectSpeed() {
  constexpr float farthest = 10;  // between two looks at who is in the way
  if (!m_caster || m_caster->IsDeath()) return RemoveObject();
  m_playTime += DeltaTime;
  float speed = m_moveSpeed;
  // A fast projectile goes in pieces so that it can't jump over somebody between two checks: a
  // speed of 25 becomes moves at 10, 10 and 5. Once Move returns false the projectile is removed,
  // and the rest of the step must not run.
  for (; speed > farthest; speed -= farthest)
    if (!Move(farthest)) return;
  if (!Move(speed)) return;

  if (Row.FollowTarget && m_target) SetProjectileTarget(m_target.Get());
  Steer();
  // Only the upper end is capped. With a negative change the speed can fall below zero, and the
  // projectile then flies backwards.
  m_moveSpeed = std::min(m_moveSpeed + RoundDotThree(Row.MoveSpeedChange * DeltaTime), Row.MaxMoveSpeed);
  if (m_collisionDelay > 0) m_collisionDelay -= DeltaTime;
}

bool ProjectileBase::Move(float _speed) {
  const float way = RoundDotTwo(_speed * DeltaTime);
  SetPosition(CenterPosition() + DirectionOf(Rotation) * way);
  // The length counts without its sign, so flying backwards uses up MaxDistance too.
  m_distance += std::fabs(way);
  // Cleared for each piece of the way, so that IsOver rolls for penetration once per collision and
  // not again on later pieces.
  m_hasCollided = false;
  if (m_collisionDelay <= 0 && CheckCollision()) CollisionProcess();
  // The details of a collision may already have removed the projectile, hence the first test.
  if (!IsRemoved() && IsOver()) RemoveObject();
  return !IsRemoved();
}

bool ProjectileBase::CheckCollision() { return m_collisionInfo && m_battle.targets.CheckTargetInRangeSize(*this, *m_collisionInfo); }

void ProjectileBase::CollisionProcess() {
  m_collisionCount++;
  m_hasCollided = true;
  m_collisionDetails.StartSkillDetailsAll();
  m_collisionDelay = Row.CollisionDelay;
}

// The random roll stands last and is drawn only after a collision that no other limit has made
// final. A higher PenetrationRate lets it fly on more often. A CollisionCount of 0 ends it after
// its first piece of way.
bool ProjectileBase::IsOver() {
  return m_collisionCount >= Row.CollisionCount || m_distance > Row.MaxDistance || m_playTime > Row.Duration ||
         (Row.DeleteOnTarget && GetDistance(CenterPosition(), m_goal) < 0.2f) ||
         (m_hasCollided && m_battle.random.GetRandom(0.f, 1.f) > Row.PenetrationRate);
}

void ProjectileBase::Steer() {
  if (m_playTime < Row.RotationStartTime || m_playTime > Row.RotationEndTime) return;
  // m_rotationSpeed is the share of the remaining angle turned in one step; 1 faces the goal at
  // once.
  m_rotationSpeed = std::min(m_rotationSpeed + RoundDotThree(Row.RotationSpeedChange * DeltaTime), 1.f);
  if (m_rotationSpeed <= 0) return;
  const float turn = AngleOf(GetNormalizedDirection(CenterPosition(), m_goal)) - Rotation;
  // With Rotation at 350 and the goal at 10, the difference of -340 becomes 20; at a share of 0.5
  // the new Rotation is 360. It may leave the range of one circle, which the remainder evens out
  // next time.
  Rotation = RoundDotTwo(Rotation + std::remainder(turn, 360.f) * m_rotationSpeed);  // the shorter way round
}

void ProjectileBase::RemoveObject() {
  if (IsRemoved()) return;
  m_destroyDetails.StartSkillDetailsAll();
  BattleView::Get().SpawnEffect(Row.DestroyEffect, EffectTargetType::Caster, *this);
  m_battle.field.RemoveProjectile(*this);
}

namespace {
// The constructor arguments listed here must match those of Kinds in SpawnProjectile, which looks
// a class up as Projectile_ and the type in the row.
#define PROJECTILE(Class) REGISTER(ProjectileBase, Class, BattleObjectBase&, const TableData_Projectile&, const SkillInfo&)

class Projectile_Default : public ProjectileBase {
  using ProjectileBase::ProjectileBase;
};
PROJECTILE(Projectile_Default);

class Projectile_CollisionTargetOnly : public ProjectileBase {  // flies through all others
  using ProjectileBase::ProjectileBase;

 protected:
  // Without a target nothing can be hit, and the projectile flies on until distance, time or
  // arrival ends it.
  bool CheckCollision() override {
    return m_collisionInfo && m_target && m_battle.targets.CheckTargetInRangeSize(*this, *m_collisionInfo, m_target.Get());
  }
};
PROJECTILE(Projectile_CollisionTargetOnly);

class Projectile_CollisionTargetOnly_Ricochet : public Projectile_CollisionTargetOnly {  // from one to the next
  using Projectile_CollisionTargetOnly::Projectile_CollisionTargetOnly;
  // When the target can no longer be hit, the remaining collisions are used up here: with a
  // CollisionCount of 5 and 2 done, the details start 3 more times. The base version is called on
  // purpose, as it seeks no next target. False keeps Move from adding another collision, and
  // IsOver then ends the flight by the count.
  bool CheckCollision() override {
    if (CheckTargetEnable(m_target.Get(), TeamForce::None)) return Projectile_CollisionTargetOnly::CheckCollision();
    while (m_collisionCount < Row.CollisionCount && !IsRemoved()) ProjectileBase::CollisionProcess();  // nobody is left: all at once
    return false;
  }
  // The base call must come first: starting the details makes the first one seek a target, and
  // that one is where the projectile turns next. If it found nobody, the next check uses up the
  // rest.
  void CollisionProcess() override {
    ProjectileBase::CollisionProcess();
    SetProjectileTarget(m_collisionDetails.SkillDetailFirst() ? m_collisionDetails.SkillDetailFirst()->CurrentTarget() : nullptr);
    if (m_target) FaceGoal();
  }
};
PROJECTILE(Projectile_CollisionTargetOnly_Ricochet);

class Projectile_DestroyCollision : public ProjectileBase {  // bursts where its way ends
  using ProjectileBase::ProjectileBase;
  bool CheckCollision() override { return false; }
  // Any end leads here, the death of the caster included, so the collision details start once just
  // before the destroy details. The flag is set before the burst, so a removal caused by the burst
  // itself doesn't set off another.
  void RemoveObject() override {
    if (!std::exchange(m_hasBurst, true)) CollisionProcess();
    ProjectileBase::RemoveObject();
  }
  bool m_hasBurst = false;
};
PROJECTILE(Projectile_DestroyCollision);
}

// Returns null when the field is full, the id has no row or the type has no class; only the last
// is logged. The projectile has no place or goal yet: the caller must still call Start.
ProjectileBase* ProjectileBase::SpawnProjectile(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill) {
  using Kinds = Registry<ProjectileBase, BattleObjectBase&, const TableData_Projectile&, const SkillInfo&>;
  BattleBase& battle = _caster.GetBattle();
  if (battle.field.ProjectileList().size() >= BattleField::MostAtOnce) return nullptr;
  const auto row = TableManager::Battle::FindProjectileData(_id);
  if (!row) return nullptr;
  auto projectile = Kinds::Make("Projectile_" + (row->Type.empty() ? "Default" : row->Type), _caster, *row, _skill);
  if (!projectile) {
    battle.NameFault("projectile " + std::to_string(_id) + ": there is no kind " + row->Type);
    return nullptr;
  }
  projectile->Initialize(_id, _caster.TeamForce);
  _caster.latestSpawnProjectile = projectile.get();
  battle.field.AddProjectile(std::move(projectile));
  // The field owns the projectile now and the local pointer is empty after the move, so the result
  // is taken from the end of the list.
  return battle.field.ProjectileList().back();
}
