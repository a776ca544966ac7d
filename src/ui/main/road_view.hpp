#pragma once
#include "engine/draw/battlefield.hpp"
#include "engine/skeleton/skeleton.hpp"
#include "engine/ui/element.hpp"

// The warden on the road of the first stage, where nobody is in the way.
class RoadView : public Element {
 private:
  void OnCreated() override;
  void OnFrame() override;
  void Draw(Painter& _painter) override;

  std::optional<Battlefield> m_field;
  Skeleton m_hero;
  Vector2 m_place;

  FIELDS(RoadView, Element);
};
