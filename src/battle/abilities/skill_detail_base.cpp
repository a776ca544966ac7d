/*
 * Gives the details of a skill their common course: find a target, do the work of the derived
 * class, then give the row's buffs. Initialize reads the row once, and StartSkillDetail can run as
 * often as wanted after that. Derived classes call the helpers for place and turn themselves, in
 * the order target position, sentence position, turn, since each may build on the one before. Work
 * for later hangs on the owner's update events, delays on one and repeating ticks on the other,
 * and leaves them when nothing is pending.
 */
#include "battle/abilities/skill_detail_base.hpp"

#include "battle/basics/battle_utils.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/objects/battle_view.hpp"

using namespace UtilsBattle;
constexpr float DeltaTime = ConstantsBattle::DeltaTime;

namespace {
std::vector<BuffInfo> ReadBuffs(std::string_view _text) {  // "owner,buff,seconds||…"
  std::vector<BuffInfo> buffs;
  for (const std::string& entry : SplitWithDelimiter_ReturnString(_text)) {
    const Params parts = SplitWithDelimiter_ReturnString(entry, ",");
    // An entry with fewer than three parts is dropped. "Target,12,3.5" gives the target buff 12
    // for 3.5 seconds.
    if (parts.size() >= 3) buffs.push_back({ParseInt(parts, 1), ParseEnum(parts, 0, OwnerType::Self), ParseFloat(parts, 2)});
  }
  return buffs;
}
}

// Owner, skill, aim and row are kept as pointers and must outlive the detail. The effect power is
// reckoned before InitializeChild, so a derived class can already use it there.
void SkillDetailBase::Initialize(BattleObjectBase& _owner, const SkillInfo& _skill, const SkillAim* _aim,
                                 const TableData_Skilldetail& _row) {
  m_owner = &_owner;
  m_skill = &_skill;
  m_aim = _aim;
  m_row = &_row;
  const std::vector<float> offset = SplitWithDelimiter_ReturnFloat(_row.SentencePositoinOffset);
  if (offset.size() >= 2) m_offset = {offset[0], offset[1]};
  m_buffs = ReadBuffs(_row.DurationEffect);
  m_rangeTargetInfo = {.collider = ColliderObject::Ellipse(_owner, {_row.RangeSizeX, _row.RangeSizeY}, _owner.CenterOffset),
                       .targetType1 = _row.TargetType1,
                       .targetType2 = _row.TargetType2};
  RenewEffectPower();
  InitializeChild(SplitWithDelimiter_ReturnString(_row.Parameter));
}

BattleBase& SkillDetailBase::GetBattle() const { return m_owner->GetBattle(); }
// The multiplier for the skill's level times the row's own power: 1.2 and 0.5 give 0.6.
void SkillDetailBase::RenewEffectPower() { m_effectPower = RoundDotThree(GetEffectPowerMultValue(Info().skillLevel) * m_row->EffectPower); }

// Buffs come last and go to whoever is m_target by then, so a derived class that changes its
// target in its own work also changes who gets them.
void SkillDetailBase::StartSkillDetail() {
  BattleView::Get().PlaySound(m_row->StartSound);
  SetTarget();
  StartSkillDetailChild();
  for (const BuffInfo& buff : m_buffs) BuffEffect(buff);
}

// The owner's target is overwritten too, with null if nobody is in range.
void SkillDetailBase::SetTarget() {
  m_target = GetBattle().targets.GetCollisionTarget(*m_owner, m_rangeTargetInfo);
  m_owner->SetTarget(m_target.Get());
  SetTargetPosition();
}

bool SkillDetailBase::UseInputPosition() const { return m_aim && m_aim->UseInput() && !m_row->IgnoreInput && !m_aim->isAutoStart; }
Vector2 SkillDetailBase::InputPosition() const { return m_aim ? m_aim->InputPosition : m_owner->CenterPosition(); }

void SkillDetailBase::SetTargetPosition() {
  // Only a dragged position replaces the target's place. Without a target the owner's own centre
  // serves, so there is a valid point in either case.
  if (UseInputPosition() && m_aim->ControlType == ControlType::DragPosition) m_targetPosition = InputPosition();
  else m_targetPosition = m_target ? m_target->CenterPosition() : m_owner->CenterPosition();
}

// The place is stored with its offset included, and a detail at Last adds its own on top: stored
// at x = 6, an unmirrored offset of 2 acts at 8. Last doesn't store its result, so several of them
// in a row start from the same place and don't drift.
void SkillDetailBase::SetSentencePosition() {
  if (m_row->SentencePosition == SentencePosition::Last) {
    m_sentencePosition = m_owner->GetLatestSentencePosition(Info().skillType);
    return;
  }
  m_sentencePosition = m_row->SentencePosition == SentencePosition::Self ? m_owner->CenterPosition() : m_targetPosition;
  m_owner->SetLatestSentencePosition(Info().skillType, GetSentencePosition());
}

// Needs SetSentencePosition first, since without a target the owner turns towards that place. Any
// other type leaves his facing alone.
void SkillDetailBase::SetOwnerTurn() {
  if (m_row->TurnType == TurnType::Target)
    m_owner->SetDirectionWithTargetPosition(m_target ? m_target->CenterPosition() : GetSentencePosition());
  else if (m_row->TurnType == TurnType::Left) m_owner->SetDirection(DirectionType::LEFT);
  else if (m_row->TurnType == TurnType::Right) m_owner->SetDirection(DirectionType::RIGHT);
}

// OwnerType::Hit matches no branch; the attack details give those buffs. A target or caster who is
// gone gets nothing.
void SkillDetailBase::BuffEffect(const BuffInfo& _buff) {
  BattleObjectBase* receiver = nullptr;
  if (_buff.targetType == OwnerType::Target) receiver = m_target.Get();
  else if (_buff.targetType == OwnerType::Caster) receiver = m_owner->Owner();
  else if (_buff.targetType == OwnerType::Self) receiver = m_owner;
  if (receiver) receiver->Buffs.AddBuff(m_owner, _buff.buffID, _buff.duration, Info());
}

ColliderObject SkillDetailBase::GetColliderWithTableAreaType() const {
  const Vector2 size{m_row->AreaSizeX, m_row->AreaSizeY}, offset = m_owner->CenterOffset;
  switch (m_row->AreaType) {
    case AreaType::Circle: return ColliderObject::Circle(*m_owner, size.x, offset);
    case AreaType::Box: return ColliderObject::Box(*m_owner, size, offset);
    case AreaType::Ellipse: return ColliderObject::Ellipse(*m_owner, size, offset);
    case AreaType::Cone: return ColliderObject::Cone(*m_owner, size.x, m_row->Angle, offset);
    // An area type without a shape of its own, such as Target, still needs a collider, so it gets
    // a tiny circle.
    default: return ColliderObject::Circle(*m_owner, 0.1f, offset);
  }
}

// With a radius of 2 and a ratio of 0.5, somebody coming from (5, 0) to a target at (0, 0) ends at
// (1, 0). A negative ratio gives a point on the far side, here (-1, 0) for -0.5, and then being
// close already doesn't count.
Vector2 SkillDetailBase::NextTo(const BattleObjectBase& _target, Vector2 _targetCenter, Vector2 _from, float _ratio) {
  const float distance = _target.MovePositionRatioRadius * _ratio;
  if (_ratio > 0 && GetDistance(_from, _targetCenter) <= distance) return _from;
  return _targetCenter + GetNormalizedDirection(_targetCenter, _from) * distance;
}

void SkillDetailBase::AddNewDelayUpdate(float _seconds, Action<> _work) {
  if (m_delays.empty()) m_owner->OnUpdateStart_WorldSpeed.Add(this, &SkillDetailBase::UpdateDelay);
  m_delays.emplace_back(_seconds, std::move(_work));
}

void SkillDetailBase::UpdateDelay() {
  // Runs backwards so that erasing doesn't shift entries still to be visited. Each work is moved
  // out and erased before it is called, because it may add a delay and so change the list; such a
  // new one waits for the next step.
  for (size_t i = m_delays.size(); i-- > 0;) {
    if ((m_delays[i].first -= DeltaTime) > 0) continue;
    const Action<> work = std::move(m_delays[i].second);
    m_delays.erase(m_delays.begin() + static_cast<ptrdiff_t>(i));
    work();
  }
  if (m_delays.empty()) m_owner->OnUpdateStart_WorldSpeed.Remove(this, &SkillDetailBase::UpdateDelay);
}

void SkillDetailBase::AddNewUpdateTick(Tick _tick) {
  // Without this the loop in UpdateTick would never end, as it takes the cycle off the time gone.
  if (_tick.cycle <= 0) return;
  if (m_ticks.empty()) m_owner->OnUpdateStart_ObjectSpeed.Add(this, &SkillDetailBase::UpdateTick);
  m_ticks.push_back(std::make_shared<Tick>(std::move(_tick)));
}

void SkillDetailBase::UpdateTick() {
  // The copy shares ownership, so a tick stays alive and the walk stays valid even if its work
  // changes m_ticks.
  const std::vector<std::shared_ptr<Tick>> ticks = m_ticks;
  for (size_t i = ticks.size(); i-- > 0;) {
    Tick& tick = *ticks[i];
    tick.goneTotal += DeltaTime;
    tick.goneCycle += DeltaTime;
    // The first run comes after a full cycle, not at once. Time left over is carried on: 0.25 gone
    // with a cycle of 0.1 runs twice and keeps 0.05. The end is tested afterwards, so a run due in
    // the last step still happens.
    for (; tick.goneCycle >= tick.cycle && !m_owner->IsDeathOrRemoved(); tick.goneCycle -= tick.cycle) tick.work();
    if (tick.goneTotal >= tick.total || m_owner->IsDeathOrRemoved()) std::erase(m_ticks, ticks[i]);
  }
  if (m_ticks.empty()) m_owner->OnUpdateStart_ObjectSpeed.Remove(this, &SkillDetailBase::UpdateTick);
}
