#include "ui/framework/fade_popup.hpp"

#include "engine/scene/world.hpp"

REGISTER(Component, FadePopup);

void FadePopup::Initialize(float _time, float _delay, Action<> _onDark) {
  m_fade.Stop();
  m_fade = Start(Fade(_time / 2, _delay, std::move(_onDark)));
}

Routine FadePopup::Fade(float _half, float _delay, Action<> _onDark) {
  double time = 0;
  for (; time < _half; time += GetWorld().Time().delta) {
    m_image->SetOpacity(static_cast<float>(time) / _half);
    co_await NextFrame();
  }
  m_image->SetOpacity(1);
  _onDark();
  co_await Seconds(_delay);
  for (; time > 0; time -= GetWorld().Time().delta) {
    m_image->SetOpacity(std::min(static_cast<float>(time) / _half, 1.f));
    co_await NextFrame();
  }
  GuiBase::OnExit();
}
