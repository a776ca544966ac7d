#include "ui/main/device_status.hpp"

#include <SDL_power.h>

#include <filesystem>
#include <fstream>

REGISTER(Component, BatteryViewer);
REGISTER(Component, WifiViewer);

Routine BatteryViewer::Watch() {
  for (;;) {
    int percent = -1;
    const SDL_PowerState state = SDL_GetPowerInfo(nullptr, &percent);
    const bool isCharging = state == SDL_POWERSTATE_CHARGING || state == SDL_POWERSTATE_CHARGED;
    GetNode().Get<Element>()->fade = percent >= 0 ? 1.f : 0.f;
    m_gauge->SetValue(static_cast<float>(percent) / 100);
    m_gaugeAtlas->SetColor(percent <= 20 ? colorLowBattery : percent <= 50 ? colorMediumBattery : colorHighBattery);
    m_charge->SetActive(isCharging);
    co_await RealSeconds(1);
  }
}

static bool IsInNetwork() {
  std::error_code noSuchFolder;
  for (const auto& device : std::filesystem::directory_iterator("/sys/class/net", noSuchFolder)) {
    std::string state;
    std::ifstream(device.path() / "operstate") >> state;
    if (state == "up") return true;
  }
  return false;
}

Routine WifiViewer::Watch() {
  for (;;) {
    m_wifiIcon->SetActive(IsInNetwork());
    co_await RealSeconds(1);
  }
}
