#pragma once
#include "balance/enums.hpp"

// The value of a stat as players read it: 12.34% or 12.34 or 12, by the measure that its table gives it. Big integers have a
// text of their own: BigintegerManager::BigIntegerToStringSuffix.
namespace ExtensionLocalize {
std::string ConvertMeasureValue(double _value, StatusType _status);
}
