#pragma once
#include "balance/index/shops.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"
#include "ui/common/skin_skeleton_viewer.hpp"
#include "ui/framework/gui_base.hpp"

// Try it on before you buy it.
class PaymentSkinPopup : public GuiBase {
 public:
  void Initialize(const TableManager::Shop_Table& _product, Action<> _onConfirm);

 private:
  void OnClick_Price();

  Action<> m_priceAction;

  FIELDS(PaymentSkinPopup, GuiBase, (Ref<SkinSkeletonViewer>, m_skinViewer) (Ref<AtlasImage>, m_currencyIcon) (Ref<ExtensionButton>, m_priceButton)
    (Ref<LocalizeString>, m_priceText));
  METHODS((OnClick_Price));
};
