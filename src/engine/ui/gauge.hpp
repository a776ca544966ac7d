#pragma once
#include "engine/ui/element.hpp"

// Shows a share from 0 to 1. It moves there softly, but for one that counts time ("cool").
class Gauge : public Element {
 public:
  virtual void SetValue(float _share) { m_value = std::clamp(_share, 0.f, 1.f); }
  float GetValue() const { return m_value; }

 protected:
  void Draw(Painter& _painter) override;

 private:
  float Follow(const Transform& _toWindow);

  float m_shown = 0;
  double m_drawnAt = -1;  // in real seconds
  Vector2 m_drawnPlace;

  FIELDS(Gauge, Element, (float, m_value) (std::string, m_from) (bool, m_bare));
};
