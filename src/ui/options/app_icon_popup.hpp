#pragma once
#include "net/services/native_icon.hpp"
#include "ui/framework/gui_base.hpp"

// One picture for the program.
class AppIconSelectEntity : public Component {
 private:
  void OnClick();

  FIELDS(AppIconSelectEntity, Component, (NativeIconActivity, m_iconActivity));
  METHODS((OnClick));
};

// The choice of the picture by which the desktop shows the game.
class AppIconPopup : public GuiBase {
  FIELDS(AppIconPopup, GuiBase);
};
