#pragma once
#include "balance/enums.hpp"
#include "base/big_integer.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/value_tween.hpp"
#include "ui/framework/tooltip_data.hpp"

// How much the player has of one currency. What comes and goes is counted. Where the digits have no room, a unit shortens them.
class CurrencyViewObject : public Component {
 public:
  void ChangeCurrencyType(CurrencyType _type);
  void RefreshCurrency();

 private:
  void OnEnabled() override;
  void OnChange(CurrencyType _type);
  void Show(const BigInteger& _amount);

  BigInteger m_shown;
  ValueTween m_count;

  FIELDS(CurrencyViewObject, Component, (CurrencyType, m_eCurrencyType, CurrencyType::Gold) (Opt<AtlasImage>, m_currencyIcon) (Opt<LocalizeString>, m_currencyText)
    (Opt<TooltipData_TitleDescription>, m_tooltipData));
};

// The same for tickets.
class AdmissionTicketViewObject : public Component {
 public:
  void ChangeAdmissionType(AdmissionTicketType _type);
  void RefreshCurrency();

 private:
  void OnEnabled() override;
  void OnChange(AdmissionTicketType _type);

  FIELDS(AdmissionTicketViewObject, Component, (AdmissionTicketType, m_eTicketType) (Opt<AtlasImage>, m_currencyIcon) (Opt<LocalizeString>, m_currencyText)
    (Opt<TooltipData_TitleDescription>, m_tooltipData));
};
