#pragma once
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/options/ui_option_account_parent.hpp"
#include "ui/options/ui_option_general_parent.hpp"

ENUM(OptionCategoryType, (General, 0) (Account));
TABS(OptionCategoryTabButtonBase, OptionCategoryTabButtonMenuBase, OptionCategoryType);

// How the game runs on this computer, and the player's account. Each page shows what holds now whenever it is opened.
class OptionPopup : public GuiBase {
 public:
  void Initialize(OptionCategoryType _type);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;

 private:
  void OnEnter() override { Listen(ButtonBase<OptionCategoryType>::OnClickEvent, &OptionPopup::ShowPage); }
  void ShowPage(OptionCategoryType _type);

  FIELDS(OptionPopup, GuiBase, (Ref<OptionCategoryTabButtonMenuBase>, m_buttonMenuBase) (Ref<UIOptionGeneralParent>, m_generalParent)
    (Ref<UIOptionAccountParent>, m_accountParent));
};
