#pragma once
#include "engine/ui/input_field.hpp"
#include "engine/ui/localize_string.hpp"
#include "ui/framework/gui_base.hpp"

// Deletes the account for those who type a sentence letter by letter.
class AccountDeletePopup : public GuiBase {
 public:
  void Initialize();
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnClick_Delete();

  FIELDS(AccountDeletePopup, GuiBase, (Ref<InputField>, m_deleteField) (Ref<LocalizeString>, m_deleteHolder) (Ref<LocalizeString>, m_deleteDesc));
  METHODS((OnClick_Delete));
};
