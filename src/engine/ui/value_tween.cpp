#include "engine/ui/value_tween.hpp"

#include "engine/scene/world.hpp"

void ValueTween::Play(Component& _host, float _seconds, Action<float> _show, Action<> _onEnd, Easing _easing) {
  Stop();
  m_show = std::move(_show);
  m_onEnd = std::move(_onEnd);
  m_run = _host.Start(Run(&_host.GetWorld(), _seconds, _easing));
}

Routine ValueTween::Run(const World* _world, float _seconds, Easing _easing) {
  for (double time = 0; time < static_cast<double>(_seconds); time += _world->Time().delta) {
    m_show(Eased(_easing, static_cast<float>(time) / _seconds));
    co_await NextFrame();
  }
  m_show(1);
  m_onEnd();
}

void ValueTween::Complete() {
  if (!IsPlaying()) return;
  Stop();
  m_show(1);
  m_onEnd();
}
