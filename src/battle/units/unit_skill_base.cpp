#include "battle/units/unit_skill_base.hpp"

#include "battle/basics/battle_utils.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

UnitSkillBase::UnitSkillBase(UnitBase& _owner, const TableData_Skillbase& _row, int32_t _level)
    : UnitStateBase(_owner),
      SkillAim{_row.ControlType},
      Row(_row),
      m_trigger(_owner, {_row.ID, _level, _row.SkillType}, this),
      m_cooltime(std::max(_row.SpawnCoolTime, 0.f)) {
  m_trigger.AddSkillDetail(Row.SkillDetailN);
  m_timeline.emplace(SyncToolDataLoadManager::Instance().GetSyncToolData(Row.TimeLine));
  m_findTargetInfo.collider = ColliderObject::Ellipse(_owner, InputLimitRangeSize(), _owner.CenterOffset);
  const SkillDetailBase* first = m_trigger.SkillDetailFirst();
  if (!first) {
    _owner.GetBattle().NameFault("skill " + std::to_string(Row.ID) + " has nothing to do");
    return;
  }
  m_findTargetInfo.targetType1 = first->Row().TargetType1;
  m_findTargetInfo.targetType2 = first->Row().TargetType2;
  if (!_owner.IsCompanion()) return;
  m_findTargetInfo.limitDistance = GetCompanionLimitDistance(_owner.GetBattle().CurrentContentsType);
  m_findTargetInfo.limitDistanceCenterObject = _owner.Leader();
}
UnitSkillBase::~UnitSkillBase() = default;

Vector2 UnitSkillBase::InputLimitRangeSize() const {
  const SkillDetailBase* first = m_trigger.SkillDetailFirst();
  return first ? Vector2{first->Row().RangeSizeX, first->Row().RangeSizeY} : Vector2{};
}

bool UnitSkillBase::CheckSkillRange() { return m_owner.GetBattle().targets.CheckTargetInRangeSize(m_owner, m_findTargetInfo); }

bool UnitSkillBase::CheckSkillEnable(bool _isAutoUse) {
  if (m_cooltime > 0 || IsDisable || m_owner.IsDeath() || m_owner.IsStateCC()) return false;
  if (m_owner.SkillManager->IsStartSkill(!_isAutoUse)) return false;
  if (!_isAutoUse || m_findTargetInfo.targetType1 != TargetType1::Enemy || CheckSkillRange()) return true;
  m_owner.IsReadySetMoveTarget = true;
  return false;
}

bool UnitSkillBase::IsInputDisable() const { return IsDisable || m_owner.IsStateCC(); }
bool UnitSkillBase::CanBePressed() const {
  const UnitSkillManager& skills = *m_owner.SkillManager;
  return m_cooltime <= 0 && !IsInputDisable() && !skills.IsInput() && !skills.IsStartSkill(true);
}

void UnitSkillBase::StartSkillDetails(uint32_t _flag) {
  for (size_t i = 0; i < Row.SkillDetailN.size(); i++)
    if (_flag & 1u << i) m_trigger.StartSkillDetail(Row.SkillDetailN[i]);
}

void UnitSkillBase::StartStateChild() {
  const SkillDetailBase* first = m_trigger.SkillDetailFirst();
  if (first && first->Row().SentenceFilter == SentenceFilter::Enemy) m_owner.IsBattleState = true;
  m_isStarted = true;
  if (!m_isInputReady) SetInputAuto();
  m_owner.latestInputPosition = m_owner.LatestTargetPosition = InputPosition;
  // Nobody winds up with his back to his enemy.
  if (const BattleObjectBase* target = UseInput() ? nullptr : FindTarget()) m_owner.LatestTargetPosition = target->CenterPosition();
  if (first && first->Row().TurnType != TurnType::None) m_owner.SetDirectionWithTargetPosition(m_owner.LatestTargetPosition);
}

void UnitSkillBase::ExitStateChild() {
  m_isInputReady = m_isStarted = false;
  SetCurrentCooltime(CooltimeMax());
  m_owner.SkillManager->EndSkill(*this);
}

void UnitSkillBase::SetInput(Vector2 _position) {
  InputPosition = RoundDotTwo(_position);
  m_isInputReady = true;
}

void UnitSkillBase::SetInputAuto() {
  if (!UseInput()) return SetInput(m_owner.CenterPosition());
  BattleObjectBase* target = FindTarget();
  if (m_findTargetInfo.targetType1 == TargetType1::Enemy) m_owner.SetTarget(target);
  SetInput((target ? *target : m_owner).CenterPosition());
}

BattleObjectBase* UnitSkillBase::FindTarget() const { return m_owner.GetBattle().targets.GetCollisionTarget(m_owner, m_findTargetInfo); }

// Whom it would choose by itself; ahead, if there is nobody.
Vector2 UnitSkillBase::FindAim() const {
  if (const BattleObjectBase* target = FindTarget()) return target->CenterPosition();
  const bool isForEnemies = m_findTargetInfo.targetType1 == TargetType1::Enemy;
  return m_owner.CenterPosition() + m_owner.Mirrored({isForEnemies ? InputLimitRangeSize().x / 2 : 0, 0});
}

void UnitSkillBase::UpdateSkillInputPressDown() {
  m_isInputReady = false;
  m_isPulled = false;
  RecentInputPosition = FindAim();
  if (!UseInput() || IsInputDisable()) return;
  m_isAiming = true;
  m_owner.GetBattle().SetAiming(true);
}

void UnitSkillBase::UpdateAim() {
  if (!m_isPulled) RecentInputPosition = FindAim();
}

void UnitSkillBase::UpdateSkillInputDrag(Vector2 _offset) {
  constexpr float unsteady = 0.08f;  // a hand that only clicks
  m_isPulled |= GetLength(_offset) > unsteady;
  if (!m_isPulled) return;
  const Vector2 center = m_owner.CenterPosition();
  if (ControlType == ::ControlType::DragPosition) {
    RecentInputPosition = center + WithinLimit(_offset * ConstantsBattle::SkillDragSensitivity);
  } else if (ControlType == ::ControlType::DragRotate) {
    RecentInputPosition = center + GetNormalizedDirection({}, _offset) * Row.ControlVisualSizeX;
  }
}

// Just outside the edge, where the finger points to.
Vector2 UnitSkillBase::WithinLimit(Vector2 _offset) const {
  const Vector2 limit = InputLimitRangeSize();
  if (limit.x <= 0 || limit.y <= 0 || IsInEllipse(_offset, {}, limit)) return _offset;
  const float longer = std::max(std::fabs(_offset.x), std::fabs(_offset.y));
  const Vector2 direction = _offset / longer;
  float size = 0.1f;
  while (size < 999 && IsInEllipse(direction * size, {}, limit)) size += 0.05f;
  return direction * size;
}

void UnitSkillBase::UpdateSkillInputPressUp(bool _isOnButton) {
  UpdateAim();
  if (UseInput() || _isOnButton) UseByHand(RecentInputPosition);
  ExitInput();
}

void UnitSkillBase::UseByHand(Vector2 _aim) {
  SetInput(UseInput() ? _aim : m_owner.CenterPosition());
  if (CheckSkillEnable(false)) m_owner.StartSkill(ID(), false);
}

void UnitSkillBase::ExitInput() {
  m_isInputReady = false;
  if (std::exchange(m_isAiming, false)) m_owner.GetBattle().SetAiming(false);
}
