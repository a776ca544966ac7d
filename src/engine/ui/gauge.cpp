#include "engine/ui/gauge.hpp"

#include "engine/scene/world.hpp"
#include "engine/ui/arrival.hpp"

REGISTER(Component, Gauge);

// A gauge that has only just come, or lies elsewhere now like the rows of a list that scrolls, may show something else than before:
// it is there at once.
float Gauge::Follow(const Transform& _toWindow) {
  constexpr double Gone = 0.1, Pace = 12;  // almost there after a quarter of a second
  constexpr float Far = 10;                // units
  const double now = GetWorld().Time().realSeconds, time = now - std::exchange(m_drawnAt, now);
  const Vector2 place = _toWindow * Vector2{}, way = place - std::exchange(m_drawnPlace, place);
  const bool isOther = time > Gone || std::abs(way.x) + std::abs(way.y) > Far * _toWindow.Size();
  if (isOther || m_look == "cool" || Arrival::isAtRest) return m_shown = m_value;
  const float change = m_value - m_shown;
  if (m_look == "fill" && change > 0.5f) m_shown = 1;                      // the next life begins
  if ((m_look == "exp" || m_look.empty()) && change < -0.5f) m_shown = 0;  // the next level begins
  m_shown += (m_value - m_shown) * static_cast<float>(1 - std::exp(-time * Pace));
  return m_shown;
}

void Gauge::Draw(Painter& _painter) {
  const Rect place = Whole();
  if (!m_bare) _painter.DrawLook("gauge-back", place);
  const float shown = Follow(_painter.state.transform);
  if (shown < 0.001f) return;
  const float width = std::max(place.h * .9f, place.w * std::min(shown, 1.f));
  _painter.DrawLook("gauge-" + (m_look.empty() ? "exp" : m_look), {m_from == "right" ? place.w - width : 0, 0, width, place.h}, m_tint);
}
