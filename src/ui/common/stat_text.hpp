#pragma once
#include "balance/enums.hpp"
#include "base/big_integer.hpp"

// Stats in words and numbers, as all growth screens write them.
namespace StatText {
std::string Key(StatusType _stat);   // of its name
std::string Name(StatusType _stat);  // in the player's language
std::string Value(StatusType _stat, double _value);
std::string Value(StatusType _stat, const BigInteger& _value);
}
