#pragma once
#include "engine/input/touchable.hpp"
#include "ui/framework/tooltip_ui.hpp"

// Explains its node where it is pressed, with the texts of the data beside it. There is one tooltip at a time; it goes with the
// next press elsewhere, with what it explains, when that moves away in a list or when a screen opens.
class TooltipTargetUI : public Touchable {
 public:
  bool TakesPress() const override { return true; }
  void OnPointerDown(const Touch& _touch) override;

 protected:
  void OnDisabled() override;

 private:
  Routine Watch();

  FIELDS(TooltipTargetUI, Touchable);
};
