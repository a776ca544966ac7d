#pragma once
#include "base/action.hpp"
#include "engine/ui/element.hpp"

// An effect in the interface.
class UIParticleController : public Element {
 public:
  void PlayParticle() {}
  void StopParticle() {}
  void SetStopEvent(Action<> _onStop) { m_onStop = std::move(_onStop); }

 private:
  Action<> m_onStop;

  FIELDS(UIParticleController, Element, (std::string, m_effect));
};
