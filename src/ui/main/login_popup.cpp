#include "ui/main/login_popup.hpp"

#include "core/screens.hpp"
#include "ui/main/login_button_entity.hpp"

REGISTER(Component, LoginPopup);
REGISTER(Component, LoginButtonEntity);

void LoginPopup::Initialize_Linked(const List<int32_t>&) { PlatformSdkManager::Instance().CancelOfflineRewardPush(); }

void LoginButtonEntity::OnClick() {
  if (m_isLink) Link();
  else Login();
}

void LoginButtonEntity::Login() {
  if (m_loginType != LoginType::GUEST) return PlatformSdkManager::Instance().Login(m_loginType);
  Screens::Get().Ask({.title = "ui_common_w_login",
                      .text = "ui_common_s_login_warning_guest",
                      .confirm = "ui_common_w_yes",
                      .cancel = "ui_common_w_cancel",
                      .onConfirm = [] { PlatformSdkManager::Instance().Login(LoginType::GUEST); }});
}

// An account has one link at most.
void LoginButtonEntity::Link() {
  PlatformSdkManager& sdk = PlatformSdkManager::Instance();
  if (!sdk.GetLink().empty()) return;
  if (m_loginType == LoginType::GOOGLE) sdk.Link(AccountLink::GOOGLE);
  if (m_loginType == LoginType::APPLE) sdk.Link(AccountLink::APPLE);
}
