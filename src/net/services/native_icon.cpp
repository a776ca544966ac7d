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
  Desktop::Get().SetIcon(icon == NativeIconActivity::None ? "" : ToText(icon));
}
