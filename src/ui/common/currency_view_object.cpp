#include "ui/common/currency_view_object.hpp"

#include "balance/index/wealth.hpp"
#include "base/numbers.hpp"
#include "growth/currency_data_manager.hpp"
#include "growth/wealth_texts.hpp"
#include "ui/common/fitting_amount.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, CurrencyViewObject);
REGISTER(Component, AdmissionTicketViewObject);

void CurrencyViewObject::OnEnabled() {
  Listen(CurrencyDataManager::OnChangeCurrencyEvent, &CurrencyViewObject::OnChange);
  RefreshCurrency();
}

void CurrencyViewObject::ChangeCurrencyType(CurrencyType _type) {
  m_eCurrencyType = _type;
  RefreshCurrency();
}

// What was bought and what was given make up the gems together.
void CurrencyViewObject::OnChange(CurrencyType _type) {
  const auto isCash = [](CurrencyType _one) {
    return _one == CurrencyType::Cash || _one == CurrencyType::FreeCash || _one == CurrencyType::PaidCash;
  };
  if (_type != m_eCurrencyType && !(isCash(_type) && isCash(m_eCurrencyType))) return;
  constexpr float CountTime = 0.4f;
  constexpr int32_t Steps = 1000;
  const BigInteger way = CurrencyDataManager::Instance().GetCurrency(m_eCurrencyType) - m_shown;
  if (way == 0) return m_count.Stop();
  m_count.Play(*this, CountTime,
               {this, [this, way, from = m_shown](float _share) { Show(from + way * static_cast<int32_t>(_share * Steps) / Steps); }});
}

void CurrencyViewObject::Show(const BigInteger& _amount) {
  m_shown = _amount;
  ShowAmount(*m_currencyText, Helper_Currency::CurrencyMeasure(_amount, m_eCurrencyType), _amount);
}

void CurrencyViewObject::RefreshCurrency() {
  const auto row = TableManager::Wealth::GetCurrencyData(m_eCurrencyType);
  if (!row) return GetNode().SetActive(false);
  m_tooltipData->SetData(ToText(row->Name), row->Desc);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon, m_eCurrencyType, false);
  m_count.Stop();
  Show(CurrencyDataManager::Instance().GetCurrency(m_eCurrencyType));
}

void AdmissionTicketViewObject::OnEnabled() {
  Listen(CurrencyDataManager::OnChangeAdmissionTicketEvent, &AdmissionTicketViewObject::OnChange);
  RefreshCurrency();
}

void AdmissionTicketViewObject::ChangeAdmissionType(AdmissionTicketType _type) {
  m_eTicketType = _type;
  RefreshCurrency();
}

void AdmissionTicketViewObject::OnChange(AdmissionTicketType _type) {
  if (_type == m_eTicketType) RefreshCurrency();
}

void AdmissionTicketViewObject::RefreshCurrency() {
  const auto row = TableManager::Wealth::GetAdmissionticketData(m_eTicketType);
  if (!row) return;
  m_tooltipData->SetData(ToText(row->Name), row->Desc);
  ExtensionAtlas::SetAdmissionTicketIcon(*m_currencyIcon, m_eTicketType, false);
  m_currencyText->SetCustomText(GroupedText(CurrencyDataManager::Instance().GetAdmissionTicket(m_eTicketType)));
}
