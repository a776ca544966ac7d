#include "engine/ui/tween.hpp"

#include "engine/scene/world.hpp"
#include "engine/ui/localize_string.hpp"

REGISTER(Component, Tween);

namespace {
constexpr float Pi = 3.14159265f;
}

void Tween::Pop(LocalizeString& _value) { Pop(_value.GetNode(), _value.GetAlignment()); }

void Tween::Pop(Node& _picture, float _side) {
  Ref<Tween> tween = _picture.Get<Tween>();
  if (!tween) {
    tween = &_picture.Add<Tween>();
    tween->m_kind = TweenKind::pop;
    tween->m_amount = 1.25f;
    tween->m_waits = true;
  }
  tween->m_side = _side;
  tween->Play();
}

void Tween::OnEnabled() {
  if (std::exchange(m_isPlaying, false)) Show(1);  // it was hidden on its way
  if (!m_waits && m_kind != TweenKind::shake && m_kind != TweenKind::flash) Play();
}

void Tween::Play() {
  m_played = 0;
  m_isPlaying = true;
  Show(0);
}

void Tween::OnFrame() {
  if (!m_isPlaying) return;
  m_played += static_cast<float>(GetWorld().Time().delta) / std::max(m_time, 0.01f);
  const bool isEndless = m_kind == TweenKind::hop || m_kind == TweenKind::breathe;
  if (isEndless) m_played = std::fmod(m_played, 2.f);
  else if (m_played >= 1) m_played = 1, m_isPlaying = false;
  Show(m_played);
}

void Tween::Show(float _share) {
  const Ref<Element> element = GetNode().Get<Element>();
  if (!element) return;
  const float rest = (1 - _share) * (1 - _share);  // fast at first, then softly to its end
  switch (m_kind) {
    case TweenKind::shake: element->offset = {m_amount * (1 - _share) * std::sin(_share * Pi * 6), 0}; break;
    case TweenKind::flash: element->SetOpacity(1 - _share); break;
    case TweenKind::hop: element->offset = {0, -m_amount * std::fabs(std::sin(_share * Pi))}; break;
    case TweenKind::pop:
      element->swell = 1 + (m_amount - 1) * rest;
      element->scale = Vector2{1, 1} * element->swell;
      element->offset.x = (0.5f - m_side) * element->Inside().x * (element->scale.x - 1);
      break;
    case TweenKind::appear: element->fade = 1 - rest; break;
    case TweenKind::breathe: element->fade = 1 - m_amount * (1 - std::cos(_share * Pi)) / 2; break;
  }
}
