#pragma once
#include "base/action.hpp"
#include "engine/particles/effect_player.hpp"
#include "engine/ui/element.hpp"

// An effect in the interface, in the middle of its place and as large. One that ends waits for PlayParticle; a loop plays
// whenever it is shown, until it is stopped.
class UIParticleController : public Element {
 public:
  void PlayParticle();  // from its beginning, unless it has just begun; nothing while it is hidden
  void StopParticle() { m_isPlaying = false; }
  void SetStopEvent(Action<> _onStop) { m_onStop = std::move(_onStop); }  // when it has ended by itself
  void SetEffect(const std::string& _name);

 protected:
  void OnEnabled() override;
  void OnFrame() override;
  void Draw(Painter& _painter) override;

 private:
  const Effect* Find() const;

  Action<> m_onStop;
  bool m_isPlaying = false;
  double m_age = 0;
  uint32_t m_seed = 0;
  std::vector<Particle> m_particles;

  FIELDS(UIParticleController, Element, (std::string, m_effect));
};
