#include "engine/ui/ui_resolution_scale.hpp"

#include "engine/scene/world.hpp"
#include "engine/ui/element.hpp"

REGISTER(Component, UIResolutionScale);

void UIResolutionScale::OnFrame() {
  m_startup += static_cast<float>(GetWorld().Time().delta);
  const Ref<Element> element = GetNode().Get<Element>();
  const float whole = element->GetSize().y / std::max(m_defaultSize.y, 1.f), time = std::max(m_scaleTime, 0.1f);
  const float grown = std::clamp((m_isGrowing ? m_startup : time - m_startup) / time, 0.f, 1.f);
  element->scale = Vector2{1, 1} * (whole * (1 + 0.1f * grown));
  if (m_startup < time) return;
  m_startup = 0;
  m_isGrowing = !m_isGrowing;
}
