#include "battle/basics/goods_object.hpp"

#include "base/any_random.hpp"

#include <cmath>

namespace {
constexpr float DropTime = 0.4f, RestTime = 0.5f;
float Length(Vector2 _way) { return std::hypot(_way.x, _way.y); }
}

GoodsObject::GoodsObject(const WealthValue& _reward, Vector2 _position) : Reward(_reward), Position(_position), m_from(_position) {
  AnyRandom& random = AnyRandom::Shared();
  m_dropPoint = _position + Vector2{random.Range(-0.3f, 0.3f), random.Range(-1.5f, -0.5f)};
}

bool GoodsObject::Update(Vector2 _hero, float _seconds) {
  constexpr float jump = 0.8f, basicSpeed = 1, addSpeed = 0.1f;
  m_time += _seconds;
  if (m_time < DropTime) {
    const float share = m_time / DropTime;
    Position = m_from + (m_dropPoint - m_from) * share + Vector2{0, jump * 4 * share * (1 - share)};
    return true;
  }
  if (m_time < DropTime + RestTime) return true;
  m_speed += addSpeed;
  const Vector2 way = _hero - Position;
  const float distance = Length(way), step = (m_speed + basicSpeed) * _seconds;
  if (distance <= step) return false;
  Position += way * (step / distance);
  Scale = std::min(distance - step, 1.f);
  return true;
}
