#pragma once
#include "base/color.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/gauge.hpp"

// How long the battery lasts. A computer without one shows nothing.
class BatteryViewer : public Component {
 private:
  void OnEnabled() override { Start(Watch()); }
  Routine Watch();

  FIELDS(BatteryViewer, Component, (Ref<Gauge>, m_gauge) (Ref<AtlasImage>, m_gaugeAtlas) (Ref<AtlasImage>, m_charge) (Color, colorLowBattery)
    (Color, colorMediumBattery) (Color, colorHighBattery));
};

// Whether the computer is in a network.
class WifiViewer : public Component {
 private:
  void OnEnabled() override { Start(Watch()); }
  Routine Watch();

  FIELDS(WifiViewer, Component, (Ref<AtlasImage>, m_wifiIcon));
};
