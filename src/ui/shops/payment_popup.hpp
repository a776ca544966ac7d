#pragma once
#include "balance/index/shops.hpp"
#include "engine/ui/extension_button.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// How many? As many as the limit and the purse allow.
class PaymentPopup : public GuiBase {
 public:
  using Confirm = Action<ShopType, int32_t, int32_t>;  // shop, product, count
  void Initialize(ShopType _type, const TableManager::Shop_Table& _product, Confirm _onConfirm);

 private:
  void SetCount(int32_t _count);
  void OnClick_Min() { SetCount(1); }
  void OnClick_Max() { SetCount(m_confirmMaxCount); }
  void OnClick_Minus() { SetCount(m_confirmCount - 1); }
  void OnClick_Plus() { SetCount(m_confirmCount + 1); }
  void OnClick_Price();

  ShopType m_shopType{};
  int32_t m_index = 0;
  Confirm m_onConfirm;
  CurrencyType m_currencyType{};
  int32_t m_onePrice = 0;
  BigInteger m_initAmount;
  int32_t m_confirmCount = 1, m_confirmMaxCount = 1;

  FIELDS(PaymentPopup, GuiBase, (Ref<ItemRewardSlot>, m_rewardSlot) (Ref<LocalizeString>, m_countText) (Ref<ExtensionButton>, m_payButton)
    (Ref<AtlasImage>, m_currencyIcon) (Ref<LocalizeString>, m_priceText));
  METHODS((OnClick_Min) (OnClick_Max) (OnClick_Minus) (OnClick_Plus) (OnClick_Price));
};
