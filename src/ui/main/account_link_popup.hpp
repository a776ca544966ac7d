#pragma once
#include "engine/ui/localize_string.hpp"
#include "net/services/platform_sdk_manager.hpp"
#include "ui/framework/gui_base.hpp"

// Ties the account to a second way in, so that it is not lost with the first.
class AccountLinkPopup : public GuiBase {
 private:
  void OnEnter() override;
  void OnLink(LinkResult _result);

  FIELDS(AccountLinkPopup, GuiBase, (Ref<LocalizeString>, m_desc));
};
