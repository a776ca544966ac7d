#include "battle/units/unit_state_base.hpp"

#include "battle/abilities/projectile_base.hpp"
#include "battle/objects/battle_view.hpp"
#include "battle/units/unit_base.hpp"

using SyncTool::EnableType;

void UnitStateBase::StartState() {
  m_isRunning = true;
  if (m_timeline) m_timeline->InitPlayTime();
  StartStateChild();
}

void UnitStateBase::UpdateState() {
  if (m_timeline && m_timeline->CheckSyncToolFinish()) {
    ExitState();
    m_owner.StartState(UnitState::Idle);
  } else if (m_timeline && !m_owner.IsDeath() && !m_owner.IsHitStop()) {
    m_timeline->Advance(ConstantsBattle::DeltaTime,
                        [this](const SyncTool::What& _what) { std::visit([this](const auto& _event) { Happen(_event); }, _what); });
  }
  UpdateStateChild();
}

void UnitStateBase::ExitState() {
  m_owner.OnExitCurrentState();
  m_isRunning = false;
  if (m_timeline) m_timeline->InitPlayTime();
  ExitStateChild();
}

void UnitStateBase::Happen(const SyncTool::Animation& _event) {
  m_owner.SetAnimation(_event.animationName, _event.loop, true, static_cast<float>(_event.animationSpeed));
}

void UnitStateBase::Happen(const SyncTool::Skill& _event) {
  if (UnitSkillBase* skill = m_owner.SkillManager->CurrentSkill()) skill->StartSkillDetails(_event.skillDetailFlag);
}

void UnitStateBase::Happen(const SyncTool::Projectile& _event) {
  Happen(SyncTool::Skill{_event.skillDetailFlag});
  if (m_owner.latestSpawnProjectile && !_event.effectName.empty()) m_owner.latestSpawnProjectile->EffectName = _event.effectName;
}

void UnitStateBase::Happen(const SyncTool::Effect& _event) {
  BattleView& view = BattleView::Get();
  if (_event.effectTargetType == EffectTargetType::Input) view.SpawnEffectToPosition(_event.effectName, m_owner.latestInputPosition);
  else if (_event.effectTargetType != EffectTargetType::Hit) view.SpawnEffect(_event.effectName, _event.effectTargetType, m_owner);
  else
    for (const Ref<BattleObjectBase>& hit : m_owner.LatestHitList)
      if (hit) view.SpawnEffect(_event.effectName, EffectTargetType::Hit, m_owner, hit.Get());
}

void UnitStateBase::Happen(const SyncTool::Audio& _event) { BattleView::Get().PlaySound(UtilsBattle::ParseInt(_event.audioIndex)); }

void UnitStateBase::Happen(const SyncTool::Camera& _event) {
  if (_event.isShake) BattleView::Get().Shake(_event.shakePresetID);
  if (_event.isZoom) BattleView::Get().Zoom(_event.isResetZoom ? 0 : _event.addZoomSize, _event.zoomDuration, _event.zoomEaseType);
}

void UnitStateBase::Happen(const SyncTool::Etc& _event) {
  const auto isOn = [](EnableType _type) { return _type == EnableType::Enable; };
  if (_event.invincible != EnableType::None) m_owner.SetInvincible_SyncToolEvent(isOn(_event.invincible));
  if (_event.invisible != EnableType::None) m_owner.SetInvisible_SyncToolEvent(isOn(_event.invisible));
  if (_event.ignoreCollision != EnableType::None) m_owner.IsHitColliderActive = isOn(_event.ignoreCollision);
  if (_event.ignoreHitStop != EnableType::None) m_owner.SetIgnoreHitStop(isOn(_event.ignoreHitStop));
  if (isOn(_event.rotateBodyToTarget)) m_owner.RotateBodyToCurrentTarget(true, _event.rotateBodyAngleMax, _event.rotateBodyAngleMin);
}
