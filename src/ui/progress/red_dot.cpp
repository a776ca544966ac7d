#include "ui/progress/red_dot.hpp"

#include "engine/ui/arrival.hpp"
#include "engine/ui/skeleton_graphic.hpp"

void RedDotBase::OnEnabled() {
  Listen(RedDotManager::OnRedDotEvent, &RedDotBase::OnRedDot);
  RefreshEvent();
}

// One that comes while somebody looks pops up.
void RedDotBase::OnRedDot(RedDotType _type) {
  if (_type != RedDotType::NONE && _type != Kind()) return;
  const bool wasOn = m_isOn;
  RefreshEvent();
  if (wasOn || !m_isOn) return;
  m_grown = 0;
  for (const Ref<SkeletonGraphic>& dot : GetNode().GetInChildren<SkeletonGraphic>()) dot->scale = {};
}

void RedDotBase::RefreshEvent() {
  m_isOn = IsOn();
  for (const Ref<SkeletonGraphic>& dot : GetNode().GetInChildren<SkeletonGraphic>(true)) dot->SetActive(m_isOn);
}

// All dots blink together, also one that has just come.
void RedDotBase::OnFrame() {
  constexpr float PopTime = 0.2f;
  const bool isGrowing = m_isOn && m_grown < 1;
  if (isGrowing) m_grown = std::min(m_grown + static_cast<float>(GetWorld().Time().delta) / PopTime, 1.f);
  for (const Ref<SkeletonGraphic>& dot : GetNode().GetInChildren<SkeletonGraphic>()) {
    if (isGrowing) dot->scale = Vector2{1, 1} * Arrival::Overshoot(m_grown);
    AnimationState& blink = dot->GetSkeleton().animation;
    if (blink.Length() > 0) blink.SetTime(static_cast<float>(std::fmod(GetWorld().Time().gameSeconds, blink.Length())));
  }
}
