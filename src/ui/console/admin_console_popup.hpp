#pragma once
#include "ui/console/admin_console_button_view.hpp"
#include "ui/console/admin_console_legacy_view.hpp"
#include "ui/framework/gui_base.hpp"

TABS(ConsoleCategoryTabButtonBase, ConsoleCategoryTabButtonMenuBase, CheatConsoleTabType);

// The administrator's console, with commands as text or as buttons.
class AdminConsolePopup : public GuiBase {
 public:
  void Initialize() { InitializeView(m_tapType); }
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnEnter() override { Listen(ButtonBase<CheatConsoleTabType>::OnClickEvent, &AdminConsolePopup::InitializeView); }
  void InitializeView(CheatConsoleTabType _type);
  void OnClick_UIHide();
  CheatConsoleTabType m_tapType = CheatConsoleTabType::Legacy;

  FIELDS(AdminConsolePopup, GuiBase, (Ref<ConsoleCategoryTabButtonMenuBase>, m_menuBase) (Ref<AdminConsoleLegacyView>, m_Legacy) (Ref<AdminConsoleButtonView>, m_Button));
  METHODS((OnClick_UIHide));
};
