#pragma once
#include "base/event.hpp"
#include "engine/ui/gauge.hpp"

// A gauge that the player pulls.
class Slider : public Gauge {
 public:
  Event<float> ChangeEvent;
  Event<float> EndEvent;  // the player lets go
  void SetValue(float _share) override;
  void SetWithoutNotify(float _share) { Gauge::SetValue(_share); }

  bool Step(float _way);  // for keys; false where it goes no further

  bool TakesPress() const override { return true; }
  bool TakesPull() const override { return true; }
  void OnPointerDown(const Touch& _touch) override { Follow(_touch); }
  void OnPulled(const Touch& _touch) override { Follow(_touch); }
  void OnPointerUp(const Touch&) override { EndEvent.Raise(GetValue()); }

 protected:
  void Draw(Painter& _painter) override;
  void OnCreated() override;
  void Arrange() override;

 private:
  static constexpr float Knob = 36;
  void Follow(const Touch& _touch);

  Ref<Element> m_grip;  // catches touches also where half of the knob stands out at an end

  FIELDS(Slider, Gauge);
};
