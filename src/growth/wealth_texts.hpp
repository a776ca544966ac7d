#pragma once
#include "balance/enums.hpp"
#include "balance/wealth_value.hpp"

// What players read of anything that they can have: its name, its amount, and what it is for.
namespace Helper_WealthValue {
GeneralGradeType GetGradeType(const WealthValue& _value);
std::string GetName(const WealthValue& _value);           // the key of its text, or the name of a currency
std::string GetAmount(const WealthValue& _value);         // as slots show it: "2A"
std::string GetNameAndAmount(const WealthValue& _value);  // "Sparks x50"
std::string GetUse(const WealthValue& _value);            // the same, or what a thing does that nobody spends
}

namespace Helper_Currency {
std::string CurrencyMeasure(const BigInteger& _amount, CurrencyType _type);  // 1.23B, or 1,234,567 for those counted in full
}
