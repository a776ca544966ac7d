#pragma once
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Number rules that client and server must share to the last bit. Formats are the same on every computer.

// What a plain cast leaves undefined has a result here: the nearest value of the type, 0 for "not a number".
int32_t TruncToInt32(double _value);
int64_t TruncToInt64(double _value);

// The general number text: at most 7 or 15 significant digits, no trailing zeros, "1E-05" below 0.0001.
std::string GeneralText(float _value);
std::string GeneralText(double _value);
std::string FixedText(double _value, int _decimals);  // exactly so many decimals, halves away from zero: "0.00"
std::string ShortText(double _value, int _decimals);  // at most so many: "0.##"
std::string GroupedText(std::string _digits);         // 1234567.8 gives 1,234,567.8
std::string GroupedText(std::integral auto _number) { return GroupedText(std::to_string(_number)); }

// A whole text as a number: blanks around it and a sign may stand, real numbers may have an exponent and "," groups.
template <class T>
std::optional<T> ParseNumber(std::string_view _text);
template <>
std::optional<int32_t> ParseNumber(std::string_view _text);
template <>
std::optional<int64_t> ParseNumber(std::string_view _text);
template <>
std::optional<float> ParseNumber(std::string_view _text);
template <>
std::optional<double> ParseNumber(std::string_view _text);

std::string_view TrimBlanks(std::string_view _text);

// The line that all level prices and amounts follow: from the start value to 1 over so many levels.
// Throws std::domain_error where a missing or wrong setting makes the count 0 or less, since a price must never turn negative.
double Ramp(double _start, int32_t _count, double _step);
