#pragma once
#include "ui/framework/gui_manager.hpp"

// The ways into the game. It cannot be closed without choosing one.
class LoginPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;
  void OnExit() override {}
  void OnConfirm() override { GuiManager::Instance().Choose({Key::Tab}); }

  FIELDS(LoginPopup, GuiBase);
};
