#include "engine/ui/ui_particle_controller.hpp"

#include "engine/draw/world_painter.hpp"
#include "engine/particles/effects.hpp"
#include "engine/scene/world.hpp"

REGISTER(Component, UIParticleController);

const Effect* UIParticleController::Find() const { return m_effect.empty() ? nullptr : Effects::Instance().Find(m_effect); }

void UIParticleController::SetEffect(const std::string& _name) {
  m_effect = _name;
  if (IsActiveAndEnabled()) OnEnabled();
}

void UIParticleController::OnEnabled() {
  StopParticle();
  const Effect* effect = Find();
  if (effect && effect->isLoop) PlayParticle();
}

void UIParticleController::PlayParticle() {
  constexpr double Apart = 0.3;  // a held button buys ten times a second: nothing but the first white flash would be seen
  if (!IsActiveAndEnabled() || (m_isPlaying && m_age < Apart)) return;
  m_isPlaying = true;
  m_age = 0;
  m_seed++;
}

void UIParticleController::OnFrame() {
  if (!m_isPlaying) return;
  m_age += GetWorld().Time().delta;
  const Effect* effect = Find();
  if (effect && (effect->isLoop || m_age < effect->length)) return;
  m_isPlaying = false;
  m_onStop();
}

void UIParticleController::Draw(Painter& _painter) {
  const Effect* effect = m_isPlaying ? Find() : nullptr;
  if (!effect) return;
  const Rect area = Whole();
  const float unit = area.h > 1 ? area.h : 72;  // a mere point gets the size of the battle
  EffectView view;
  view.seed = m_seed;
  view.box = {area.w / unit, area.h / unit};
  GetParticles(*effect, m_age, view, m_particles);
  WorldPainter world(_painter, {unit, 0, 0, -unit, area.w / 2, area.h / 2});
  for (const auto layer : {EffectPart::Ground, EffectPart::Back, EffectPart::Front}) world.DrawParticles(m_particles, layer, {});
}
