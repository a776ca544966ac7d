#include "ui/framework/canvas.hpp"

void Canvas::FitInto(Vector2 _pixels) {
  const float fits = std::max(std::min(_pixels.x / m_reference.x, _pixels.y / m_reference.y), 0.01f);
  const bool isUpright = m_reference.x < m_reference.y;
  m_zoom = isUpright ? m_reference : _pixels / fits;
  const Vector2 size = m_zoom * fits;
  SetArea({std::floor((_pixels.x - size.x) / 2), std::floor((_pixels.y - size.y) / 2), size.x, size.y});
}
