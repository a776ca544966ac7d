#pragma once
#include "balance/index/shops.hpp"
#include "base/action.hpp"
#include "engine/ui/atlas_image.hpp"
#include "ui/common/priced_button.hpp"
#include "ui/common/skin_skeleton_viewer.hpp"
#include "ui/framework/gui_base.hpp"

// Try it on before you buy it.
class PaymentSkinPopup : public GuiBase {
 public:
  void Initialize(const TableManager::Shop_Table& _product, Action<> _onConfirm);

 private:
  void OnClick_Price();

  Action<> m_priceAction;

  FIELDS(PaymentSkinPopup, GuiBase, (Ref<SkinSkeletonViewer>, m_skinViewer) (Ref<AtlasImage>, m_currencyIcon) (Ref<PricedButton>, m_priceButton)
    (Ref<LocalizeString>, m_priceText));
  METHODS((OnClick_Price));
};
