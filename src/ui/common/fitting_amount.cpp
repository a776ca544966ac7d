#include "ui/common/fitting_amount.hpp"

#include "base/biginteger_manager.hpp"

void ShowAmount(LocalizeString& _label, const std::string& _written, const BigInteger& _amount) {
  constexpr float Tight = 0.75f;  // smaller letters than these are not drawn, and would cover what lies beside them
  _label.SetCustomText(_written);
  if (_label.GetPreferredSize().x * Tight > _label.GetSize().x) _label.SetCustomText(BigintegerManager::BigIntegerToStringSuffix(_amount));
}
