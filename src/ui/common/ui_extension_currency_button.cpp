#include "ui/common/ui_extension_currency_button.hpp"

#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, UIExtensionCurrencyButton);

void UIExtensionCurrencyButton::SetUp(const std::string& _title, Amount _need, Amount _use, Action<> _onClick) {
  m_funcNeed = std::move(_need);
  m_funcUse = std::move(_use);
  m_title->SetLocaleKey(_title);
  m_button->ClearOnClick();
  m_button->AddOnClick(std::move(_onClick));
  Refresh();
}

void UIExtensionCurrencyButton::Initialize(const std::string& _title, Amount _need, Amount _use, Action<> _onClick,
                                           CurrencyType _currency) {
  m_icon->SetActive(_currency != CurrencyType{});
  ExtensionAtlas::SetCurrencyIcon(*m_icon, _currency, false);
  SetUp(_title, std::move(_need), std::move(_use), std::move(_onClick));
}

void UIExtensionCurrencyButton::Initialize(const std::string& _title, Amount _need, Amount _use, Action<> _onClick,
                                           AdmissionTicketType _ticket) {
  m_icon->SetActive(_ticket != AdmissionTicketType{});
  ExtensionAtlas::SetAdmissionTicketIcon(*m_icon, _ticket, false);
  SetUp(_title, std::move(_need), std::move(_use), std::move(_onClick));
}

void UIExtensionCurrencyButton::SetCheckTypeZero(bool _isOn) {
  m_isZeroCheck = _isOn;
  Refresh();
}

void UIExtensionCurrencyButton::Refresh() {
  const std::optional<BigInteger> need = m_funcNeed ? m_funcNeed() : std::nullopt, use = m_funcUse ? m_funcUse() : std::nullopt;
  const auto text = [](const std::optional<BigInteger>& _amount) { return _amount ? _amount->ToString() : ""; };
  m_context->SetCustomText(text(use) + "/" + text(need));
  SetActive(m_isZeroCheck ? use && *use > BigInteger(0) : need && use && *need <= *use);
}

void UIExtensionCurrencyButton::SetActive(bool _isAffordable) {
  m_button->SetInteractable(_isAffordable);
  const size_t which = _isAffordable ? 1 : 0;
  if (m_borderImages.size() > which) m_border->SetImage(AtlasType::UIRESOURCECOMMON, m_borderImages[which]);
  if (m_colors.size() > which) m_title->SetColor(m_colors[which]);
}
