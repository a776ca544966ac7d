#include "ui/console/admin_console_popup.hpp"

#include "ui/framework/gui_manager.hpp"

REGISTER(Component, ConsoleCategoryTabButtonBase);
REGISTER(Component, ConsoleCategoryTabButtonMenuBase);
REGISTER(Component, AdminConsolePopup);

void AdminConsolePopup::InitializeView(CheatConsoleTabType _type) {
  m_tapType = _type;
  m_menuBase->InitializeTab(_type);
  const bool isText = _type == CheatConsoleTabType::Legacy;
  m_Legacy->GetNode().SetActive(isText);
  m_Button->GetNode().SetActive(!isText);
  if (isText) m_Legacy->Initialize();
  else m_Button->Initialize();
}

// The keys that open the console bring everything back.
void AdminConsolePopup::OnClick_UIHide() {
  OnExit();
  GuiManager::Instance().SetActiveCameraAll(false);
}
