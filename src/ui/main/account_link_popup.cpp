#include "ui/main/account_link_popup.hpp"

#include "base/markup.hpp"
#include "base/paths.hpp"
#include "core/screens.hpp"
#include "net/network_manager.hpp"

REGISTER(Component, AccountLinkPopup);

// On a server of one's own a letter saves nothing: what it leads to lies on the same disk.
void AccountLinkPopup::OnEnter() {
  Listen(PlatformSdkManager::OnSuccessLinkEvent, &AccountLinkPopup::OnLink);
  const bool isOwn = SignIn::ServerName(NetworkManager::Instance().CurrentAddress()) == SignIn::Own;
  if (isOwn) m_desc->SetLocaleKey("ui_option_s_link_own", {Literal(Paths::Data().string())});
  else m_desc->SetLocaleKey("ui_option_s_link");
}

void AccountLinkPopup::OnLink(LinkResult _result) {
  if (_result == LinkResult::FAILED) Screens::Get().Toast("ui_option_s_link_failed", 2);
  if (_result == LinkResult::SUCCESS) OnExit();
}
