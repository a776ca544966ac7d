#pragma once
#include "balance/index/shops.hpp"
#include "base/action.hpp"
#include "engine/ui/template.hpp"
#include "ui/common/priced_button.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// What is in it, and how many? As many as the limit and the purse allow.
class PaymentPopup : public GuiBase {
 public:
  using Confirm = Action<ShopType, int32_t, int32_t>;  // shop, product, count
  void Initialize(ShopType _type, const TableManager::Shop_Table& _product, Confirm _onConfirm);

 private:
  void ShowRewards(const TableManager::Shop_Table& _product);
  void SetCount(int32_t _count);
  void OnClick_Min() { SetCount(1); }
  void OnClick_Max() { SetCount(m_confirmMaxCount); }
  void OnClick_Minus() { SetCount(m_confirmCount - 1); }
  void OnClick_Plus() { SetCount(m_confirmCount + 1); }
  void OnClick_Price();

  ShopType m_shopType{};
  int32_t m_index = 0;
  Confirm m_onConfirm;
  Growth::Price m_onePrice;
  List<WealthValue> m_rewards;
  std::vector<Ref<ItemRewardSlot>> m_slots;
  int32_t m_confirmCount = 1, m_confirmMaxCount = 1;

  FIELDS(PaymentPopup, GuiBase, (Ref<Node>, m_rewardGrid) (Ref<Template>, m_rewardSlot) (Ref<LocalizeString>, m_terms)
    (Ref<Node>, m_countParent) (Ref<LocalizeString>, m_countText) (Ref<PricedButton>, m_payButton)
    (Ref<AtlasImage>, m_currencyIcon) (Ref<LocalizeString>, m_priceText));
  METHODS((OnClick_Min) (OnClick_Max) (OnClick_Minus) (OnClick_Plus) (OnClick_Price));
};
