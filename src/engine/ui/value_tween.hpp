#pragma once
#include "base/action.hpp"
#include "base/easing.hpp"
#include "engine/scene/component.hpp"

// Movement that code decides: numbers that count up, gauges that fill, texts that appear. It belongs to the component that plays
// it, and ends without a word when that is hidden. Playing again begins anew.
//   m_fill.Play(*this, 0.4f, {this, [this](float _share) { m_gauge->SetValue(_share * m_goal); }});
class ValueTween : public Object {
 public:
  // Shows 0 at once and 1 at the end, then calls _onEnd.
  void Play(Component& _host, float _seconds, Action<float> _show, Action<> _onEnd = {}, Easing _easing = Easing::Out);
  bool IsPlaying() const { return m_run.IsRunning(); }
  void Complete();  // its end at once, as if the time were over
  void Stop() { m_run.Stop(); }

 private:
  Routine Run(const World* _world, float _seconds, Easing _easing);

  RoutineHandle m_run;
  Action<float> m_show;
  Action<> m_onEnd;
};
