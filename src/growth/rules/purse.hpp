#pragma once
#include "growth/rules/growth_state.hpp"

// What a player holds: currencies, tickets and goods.
namespace Growth {

// Cash is what was given and what was bought, together. Spending takes the given part first; gains are given.
BigInteger Held(const Currencies& _purse, CurrencyType _currency);
void Change(Currencies& _purse, CurrencyType _currency, const BigInteger& _by);  // whoever spends has looked before
ErrorCode Shortage(CurrencyType _currency);                                      // the code that says what is short

// Puts one thing into the player's stock. Boxes, pools and what else is not held give nothing here.
void Credit(GrowthState& _state, const WealthValue& _value, DateTime _now);

}
