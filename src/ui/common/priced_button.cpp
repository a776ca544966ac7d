#include "ui/common/priced_button.hpp"

#include "growth/wealth_texts.hpp"
#include "ui/common/payable.hpp"

REGISTER(Component, PricedButton);

void PricedButton::Show(LocalizeString& _label, const Growth::Price& _price) {
  m_label = &_label;
  m_price = _price;
  m_label->SetCustomText(Helper_Currency::CurrencyMeasure(_price.amount, _price.currency));
  ShowState();
}

void PricedButton::ShowSpent() {
  m_label = {};
  ::ShowSpent(GetNode());
}

void PricedButton::ShowState() {
  if (!m_label) return;
  const bool canPay = CurrencyDataManager::Instance().CanPay(m_price);
  ShowPayable(GetNode(), *m_label, canPay, m_usual == "gold");
  if (!m_tells) return;
  ExtensionButton& button = *GetNode().Get<ExtensionButton>();
  button.SetInteractable(true);
  button.SetLook(canPay ? m_usual : "off");
}
