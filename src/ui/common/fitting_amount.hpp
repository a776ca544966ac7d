#pragma once
#include "base/big_integer.hpp"
#include "engine/ui/localize_string.hpp"

// An amount as it is written elsewhere; with a unit where its label has no room for all digits.
void ShowAmount(LocalizeString& _label, const std::string& _written, const BigInteger& _amount);
