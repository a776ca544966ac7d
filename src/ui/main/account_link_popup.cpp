#include "ui/main/account_link_popup.hpp"

#include "core/screens.hpp"

REGISTER(Component, AccountLinkPopup);

void AccountLinkPopup::OnLink(LinkResult _result) {
  if (_result == LinkResult::FAILED) Screens::Get().Toast("ui_option_s_link_failed", 2);
  if (_result == LinkResult::SUCCESS) OnExit();
}
