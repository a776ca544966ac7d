#include "net/services/native_icon.hpp"

#include "core/prefs_manager.hpp"
#include "net/services/desktop.hpp"

namespace {
constexpr const char* Choice = "APP_ICON";
}

void NativeIcon::ChangeIcon(NativeIconActivity _icon) {
  PrefsManager::SetString(Choice, ToText(_icon));
  PrefsManager::Save();
  Apply();
}
void NativeIcon::ResetIcon() { ChangeIcon(NativeIconActivity::None); }

void NativeIcon::Apply() {
  const auto icon = FromText<NativeIconActivity>(PrefsManager::GetString(Choice)).value_or(NativeIconActivity::None);
  const std::string picture = icon == NativeIconActivity::None ? "default" : "0" + std::to_string(static_cast<int32_t>(icon));
  Desktop::Get().SetIcon("UICONTENTS/app_icon_" + picture);
}
