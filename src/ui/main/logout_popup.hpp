#pragma once
#include "ui/framework/gui_base.hpp"

// Asks before the player leaves the account.
class LogoutPopup : public GuiBase {
 private:
  void OnClick_Logout();

  FIELDS(LogoutPopup, GuiBase);
  METHODS((OnClick_Logout));
};
