#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/input_field.hpp"
#include "ui/common/priced_button.hpp"
#include "ui/framework/gui_base.hpp"

// A new name: the first one is free, later ones cost something.
class NicknameChangePopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;

 private:
  void OnClick_Change();

  FIELDS(NicknameChangePopup, GuiBase, (Ref<LocalizeString>, m_warning) (Ref<InputField>, m_nicknameField) (Ref<AtlasImage>, m_priceIcon)
    (Ref<LocalizeString>, m_price) (Ref<Node>, m_freeBtn) (Ref<PricedButton>, m_changeBtn));
  METHODS((OnClick_Change));
};
