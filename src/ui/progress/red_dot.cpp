#include "ui/progress/red_dot.hpp"

#include "engine/ui/skeleton_graphic.hpp"

void RedDotBase::OnEnabled() {
  Listen(RedDotManager::OnRedDotEvent, &RedDotBase::OnRedDot);
  RefreshEvent();
}

void RedDotBase::OnRedDot(RedDotType _type) {
  if (_type == RedDotType::NONE || _type == Kind()) RefreshEvent();
}

void RedDotBase::RefreshEvent() {
  const bool isOn = IsOn();
  for (const Ref<SkeletonGraphic>& dot : GetNode().GetInChildren<SkeletonGraphic>(true)) dot->SetActive(isOn);
}

// All dots blink together, also one that has just come.
void RedDotBase::OnFrame() {
  for (const Ref<SkeletonGraphic>& dot : GetNode().GetInChildren<SkeletonGraphic>()) {
    AnimationState& blink = dot->GetSkeleton().animation;
    if (blink.Length() > 0) blink.SetTime(static_cast<float>(std::fmod(GetWorld().Time().gameSeconds, blink.Length())));
  }
}
