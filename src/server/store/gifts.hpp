#pragma once
#include "balance/wealth_value.hpp"

namespace Server {

bool IsKnown(const WealthValue& _value);    // tables may lose a row, and nobody could show such a thing
void CheckGift(const WealthValue& _value);  // of an operator: throws BadInput for what is not known, for none and for too many

}
