#include "battle/objects/battle_targets.hpp"

#include "base/utils_battle.hpp"

using namespace UtilsBattle;

namespace {
int Layer(TeamForce _team) { return static_cast<int>(_team); }
uint32_t LayerMask(TeamForce _caster, TargetType1 _side) {
  const uint32_t own = 1u << Layer(_caster), all = 1u << Layer(TeamForce::Length);
  return _side == TargetType1::Enemy ? (all - 2) & ~own : own;
}

bool CheckTargetType1Filter(const BattleObjectBase& _caster, const BattleObjectBase& _target, TargetType1 _side) {
  const bool isOwn = _caster.IsSameTeam(_target);
  switch (_side) {
    case TargetType1::Self: return &_target == &_caster;
    case TargetType1::Ally: return isOwn && &_target != &_caster;
    case TargetType1::AllyAll: return isOwn;
    default: return !isOwn && !_target.IsCompanion();
  }
}

bool IsTooFar(const SkillRangeTargetInfo& _info, Vector2 _center) {
  const BattleObjectBase* from = _info.limitDistanceCenterObject.Get();
  return _info.limitDistance > 0 && from && GetDistance(from->CenterPosition(), _center) > _info.limitDistance;
}

BattleObjectBase* CheckTargetType2Filter(const BattleObjectBase& _caster, const BattleObjects& _targets, TargetType2 _which) {
  BattleObjectBase* latest = _caster.LatestEnemyTarget.Get();
  const bool hasLatest = latest && std::ranges::count(_targets, latest) > 0;
  if (_which == TargetType2::Last && hasLatest) return latest;
  if (_which == TargetType2::OnlyPC) {
    const auto hero = std::ranges::find_if(_targets, [](const BattleObjectBase* _target) { return _target->IsPlayerCharacter(); });
    return hero == _targets.end() ? nullptr : *hero;
  }
  const bool isDifferent = _which == TargetType2::Different_Far || _which == TargetType2::Different_Near;
  const bool isFar = _which == TargetType2::Far || _which == TargetType2::Different_Far;
  const bool isNear = _which == TargetType2::Near || _which == TargetType2::Different_Near || _which == TargetType2::Last;
  if (!isFar && !isNear) return nullptr;

  BattleObjectBase* best = isDifferent && hasLatest ? latest : nullptr;
  float bestDistance = isFar ? 0 : 9999;
  for (BattleObjectBase* target : _targets) {  // the first of those that are equally far
    if (isDifferent && target == latest) continue;
    const float distance = GetDistance(_caster.CenterPosition(), target->CenterPosition());
    if (isFar ? distance <= bestDistance : distance >= bestDistance) continue;
    best = target;
    bestDistance = distance;
  }
  return best;
}
}

bool UtilsBattle::CheckTargetEnable(const BattleObjectBase* _target, TeamForce _caster) {
  return _target && !_target->IsDeathOrRemoved() && (!_target->Invisible() || _target->TeamForce == _caster);
}

void BattleTargets::Clear() {
  m_field.Clear();
  m_bodies.clear();
}

void BattleTargets::Refresh(const std::vector<std::unique_ptr<BattleObjectBase>>& _units) {
  Clear();
  for (const auto& unit : _units) {
    if (!unit->HitCollider) continue;
    const ColliderObject& body = *unit->HitCollider;
    m_field.Add(static_cast<uint32_t>(m_bodies.size()), Layer(unit->TeamForce), body.Area, body.Position(), body.Rotation);
    m_bodies.push_back(unit.get());
  }
}

BattleObjects BattleTargets::Overlap(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info) const {
  BattleObjects found;
  if (_caster.TeamForce == TeamForce::None) return found;
  const ColliderObject& area = _info.collider;
  for (const uint32_t body :
       m_field.Find(area.Area, area.Position(), area.Rotation + area.Owner->Rotation, LayerMask(_caster.TeamForce, _info.targetType1))) {
    BattleObjectBase* object = m_bodies[body];
    const bool canBeReached = object->IsHitColliderActive || _caster.IsSameTeam(*object);  // whoever dashes is out of reach for enemies
    if (!object->IsDeathOrRemoved() && canBeReached && CheckTargetType1Filter(_caster, *object, _info.targetType1)) found.push_back(object);
  }
  std::ranges::sort(found, {}, &BattleObjectBase::UniqueID);
  return found;
}

BattleObjects BattleTargets::GetCollisionObjectList(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info,
                                                    CollisionMode _mode) const {
  BattleObjects found = Overlap(_caster, _info);
  std::erase_if(found, [&](const BattleObjectBase* _target) {
    if (_mode == CollisionMode::FindTarget && !CheckTargetEnable(_target, _caster.TeamForce)) return true;
    if (IsTooFar(_info, _target->CenterPosition())) return true;
    return _info.maxCollisionCount > 0 && _info.hits && _info.hits->Count(_target->UniqueID) >= _info.maxCollisionCount;
  });
  return found;
}

BattleObjectBase* BattleTargets::GetCollisionTarget(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info) const {
  return CheckTargetType2Filter(_caster, GetCollisionObjectList(_caster, _info, CollisionMode::FindTarget), _info.targetType2);
}

bool BattleTargets::CheckTargetInRangeSize(const BattleObjectBase& _caster, const SkillRangeTargetInfo& _info,
                                           const BattleObjectBase* _only) const {
  return std::ranges::any_of(Overlap(_caster, _info), [&](const BattleObjectBase* _target) {
    if ((_only && _target != _only) || !CheckTargetEnable(_target, _caster.TeamForce)) return false;
    const BattleObjectBase* from = _info.limitDistanceCenterObject.Get();
    return !from || !IsTooFar(_info, _target->GetCenterPositionWithCasterPosition(from->CenterPosition()));
  });
}
