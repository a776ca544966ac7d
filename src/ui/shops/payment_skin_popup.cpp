#include "ui/shops/payment_skin_popup.hpp"

#include "meta/shop_manager.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, PaymentSkinPopup);

void PaymentSkinPopup::Initialize(const TableManager::Shop_Table& _product, Action<> _onConfirm) {
  m_priceAction = std::move(_onConfirm);
  if (const auto skin = _product.Reward.empty() ? nullptr : TableManager::Skin::GetSkinBasicWithID(_product.Reward[0].id))
    m_skinViewer->Initialize(*skin);
  m_currencyIcon->SetActive(_product.PriceType == PriceType::Cash);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon, CurrencyType::Cash, true);
  m_priceButton->Show(*m_priceText, ShopManager::PriceOf(_product));
}

void PaymentSkinPopup::OnClick_Price() {
  OnExit();
  m_priceAction();
}
