#include "ui/main/logout_popup.hpp"

#include "net/services/platform_sdk_manager.hpp"

REGISTER(Component, LogoutPopup);

void LogoutPopup::OnClick_Logout() { PlatformSdkManager::Instance().Logout(); }
