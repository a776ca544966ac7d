#pragma once
#include "engine/particles/effect.hpp"

#include <functional>

// One drawing of an effect at one moment, seen from the effect's place: battlefield units, y up.
struct Particle {
  const std::string* sprite;
  EffectPart::Layer layer;  // never Around
  bool isLight;
  Vector2 place;
  float angle;          // of the drawing, degrees
  float width, height;  // EffectPart::OwnShape for a height that follows from the drawing
  float squeeze;        // of the width: it flaps
  float flat;           // of everything that goes upwards
  Color color;
};

struct EffectView {
  uint32_t seed = 1;
  EffectQuality quality = EffectQuality::High;
  Vector2 box;                             // in the interface: its place in units; else that of the effect
  std::function<Vector2(double age)> was;  // where the effect stood at that age, for what stays in the world behind it
};

// What an effect shows at this age. Nothing is kept between two calls: any moment can be asked for, and an effect begins anew
// for free. Never more than 60 particles.
void GetParticles(const Effect& _effect, double _age, const EffectView& _view, std::vector<Particle>& _particles);
