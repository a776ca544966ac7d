#include "engine/ui/slider.hpp"

REGISTER(Component, Slider);

void Slider::OnCreated() {
  m_grip = &GetNode().AddChild("grip").Add<Element>();
  m_grip->SetTouch(true);
}

void Slider::Arrange() {
  Gauge::Arrange();
  if (m_grip) SetAreaOf(*m_grip, Whole().Inside(-Knob / 2, 0, -Knob / 2, 0));
}

void Slider::SetValue(float _share) {
  const float before = GetValue();
  Gauge::SetValue(_share);
  if (GetValue() != before) ChangeEvent.Raise(GetValue());
}

bool Slider::Step(float _way) {
  constexpr float step = 0.1f;
  const float before = GetValue();
  SetValue(before + _way * step);
  if (GetValue() == before) return false;
  EndEvent.Raise(GetValue());
  return true;
}

void Slider::Follow(const Touch& _touch) { SetValue((ToWindow().Back() * _touch.place).x / std::max(Whole().w, 1.f)); }

void Slider::Draw(Painter& _painter) {
  const Rect place = Whole(), bar{0, place.h / 2 - 6, place.w, 12};
  _painter.DrawLook("gauge-back", bar);
  _painter.DrawLook("gauge-exp", {0, bar.y, std::max(bar.w * GetValue(), 11.f), bar.h});
  _painter.DrawLook("knob", {place.w * GetValue() - Knob / 2, (place.h - Knob) / 2, Knob, Knob});
}
