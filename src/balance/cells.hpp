#pragma once
#include "base/big_integer.hpp"

// How tables write values.
namespace Cells {
constexpr std::string_view SEPARATOR_1 = "||", SEPARATOR_2 = ",";

// False for a cell that is no value of this type. An empty cell is the first member of an enum, an empty list, the amount 0
// or an empty text, and no number.
bool Read(std::string_view _cell, const TypeInfo& _type, void* _value);

// Nothing for an empty text; else all parts, empty ones too.
std::vector<std::string_view> Split(std::string_view _text, std::string_view _separator);

// Ids with "||" between them; throws BadInput for a part that is none.
std::vector<int32_t> Ids(std::string_view _text);

// An amount as groups of three digits and a number: "3,12.5" is 12.5 million. Throws BadInput.
BigInteger GroupedAmount(std::string_view _groups, std::string_view _number);
}
