#include "engine/particles/effect_player.hpp"

#include <algorithm>
#include <cmath>

namespace {
constexpr size_t MostParticles = 60;
constexpr double Turn = 6.283185307179586;

// From 0 to 1, the same on every computer.
float Chance(std::initializer_list<uint32_t> _keys) {
  uint32_t hash = 0x9E3779B9;
  for (const uint32_t key : _keys) {
    hash = (hash ^ key) * 0x85EBCA6B;
    hash ^= hash >> 15;
    hash *= 0xC2B2AE35;
    hash ^= hash >> 13;
  }
  return static_cast<float>(hash / 4294967296.0);
}

template <class T, class Blend>
T Along(const std::vector<T>& _steps, float _share, Blend _blend) {
  if (_steps.size() == 1) return _steps[0];
  const float at = _share * static_cast<float>(_steps.size() - 1);
  const size_t step = std::min(_steps.size() - 2, static_cast<size_t>(at));
  return _blend(_steps[step], _steps[step + 1], at - static_cast<float>(step));
}
float Between(float _a, float _b, float _share) { return _a + (_b - _a) * _share; }

struct Birth {
  int round, index;
  float age, share;
};

class Part {
 public:
  Part(const EffectPart& _part, const EffectView& _view, Vector2 _box, uint32_t _dice)
      : m(_part), m_view(_view), m_box(_box), m_dice(_dice) {}

  float Random(const Birth& _birth, uint32_t _use) const {
    return Chance({m_view.seed, m_dice, static_cast<uint32_t>(_birth.round * m.count + _birth.index), _use});
  }

  Particle Show(const Birth& _birth, double _effectAge) const {
    const auto random = [&](uint32_t _use) { return Random(_birth, _use); };
    const float t = _birth.age;
    // One birth shares the way round evenly, the next fills the gaps.
    const double way = (_birth.index + 0.2 + 0.6 * random(0)) / m.count + _birth.round * 0.618034;
    const float slot = static_cast<float>(way - std::floor(way));

    Particle particle{&m.sprite, m.layer, m.isLight, m.middle, 0, 0, 0, 1, m.flat, {}};
    Vector2& place = particle.place;
    if (m.bornIn == EffectPart::Everywhere) {
      place += {(random(2) - 0.5f) * m_box.x, (random(3) - 0.5f) * m_box.y};
    } else if (m.bornIn != EffectPart::Spot) {
      const float reach = m.bornIn == EffectPart::Edge ? 0.5f : std::sqrt(random(3)) / 2;
      place += {Cos(slot) * m.area.x * reach, Sin(slot) * m.area.y * reach * m.flat};
    }

    const float course = m.isOutward ? slot : m.angle.At(slot) / 360, speed = m.speed.At(random(4));
    const float slowed = m.drag != 0 ? std::exp(-m.drag * t) : 1;
    const float gone = speed * (m.drag != 0 ? (1 - slowed) / m.drag : t);
    place += {Cos(course) * gone, Sin(course) * gone * m.flat - m.gravity * t * t / 2};
    if (m.swayTime > 0) place.x += m.sway * Sin(t / m.swayTime + random(5));
    if (m.orbitTime > 0) {
      const float round = t / m.orbitTime + (m.count > 1 ? static_cast<float>(_birth.index) / static_cast<float>(m.count) : random(5));
      place += {Cos(round) * m.orbit.x / 2, Sin(round) * m.orbit.y / 2};
      if (m.layer == EffectPart::Around) particle.layer = Sin(round) > 0 ? EffectPart::Back : EffectPart::Front;
    }
    if (m.staysInWorld && m_view.was) place += m_view.was(_effectAge - static_cast<double>(t)) - m_view.was(_effectAge);

    particle.angle = m.turn.At(random(6)) + m.spin.At(random(7)) * t;
    if (m.isAimed) {
      const float now = speed * slowed;
      particle.angle += static_cast<float>(std::atan2(Sin(course) * now * m.flat - m.gravity * t, Cos(course) * now) * 360 / Turn);
    }
    if (m.beatTime > 0) particle.squeeze = 1 - (1 - m.beat) * (0.5f - 0.5f * Cos(t / m.beatTime + random(9)));

    const float scale = m.scale.At(random(8));
    const Vector2 size =
        m.coversBox ? m_box : Along(m.size, _birth.share, [](Vector2 _a, Vector2 _b, float _share) { return _a + (_b - _a) * _share; });
    particle.width = size.x * scale;
    particle.height = size.y < 0 ? EffectPart::OwnShape : size.y * scale;
    particle.color = Along(m.tint, _birth.share, [](Color _a, Color _b, float _share) {
      const auto part = [&](uint8_t _from, uint8_t _to) { return static_cast<uint8_t>(Between(_from, _to, _share) + 0.5f); };
      return Color{part(_a.r, _b.r), part(_a.g, _b.g), part(_a.b, _b.b), 255};
    });
    particle.color = particle.color.Faded(std::clamp(Along(m.alpha, _birth.share, Between), 0.f, 1.f));
    return particle;
  }

 private:
  static float Cos(float _turns) { return static_cast<float>(std::cos(_turns * Turn)); }
  static float Sin(float _turns) { return static_cast<float>(std::sin(_turns * Turn)); }
  const EffectPart& m;
  const EffectView& m_view;
  Vector2 m_box;
  uint32_t m_dice;
};
}

void GetParticles(const Effect& _effect, double _age, const EffectView& _view, std::vector<Particle>& _particles) {
  _particles.clear();
  if (!_effect.isLoop && _age >= _effect.length) return;
  const Vector2 box = _view.box.x > 0 ? _view.box : _effect.box;
  uint32_t dice = 0;
  for (size_t i = 0; i < _effect.parts.size(); i++) {
    const EffectPart& part = _effect.parts[i];
    if (!part.isPaired) dice = static_cast<uint32_t>(i);
    const double since = _age - part.start;
    if (since < 0 || part.quality > _view.quality) continue;

    const Part shown(part, _view, box, dice);
    const double until = _effect.isLoop ? since : std::min<double>(since, part.during);
    const int newest = part.every > 0 ? static_cast<int>(until / part.every) : 0;
    const int oldest = part.every > 0 ? std::max(0, static_cast<int>(std::ceil((since - part.longestLife) / part.every))) : 0;
    for (int round = oldest; round <= newest; round++)
      for (int index = 0; index < part.count; index++) {
        Birth birth{round, index, static_cast<float>(since - round * static_cast<double>(part.every)), 0};
        const float life = part.life.At(shown.Random(birth, 1));
        if (birth.age > life) continue;
        if (_particles.size() == MostParticles) return;
        birth.share = life > 0 ? birth.age / life : 1;
        _particles.push_back(shown.Show(birth, _age));
      }
  }
}
