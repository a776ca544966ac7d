#include "balance/cells.hpp"

#include "base/numbers.hpp"

#include <cmath>
#include <cstring>
#include <limits>

namespace {
constexpr int32_t MostGroups = 1700;  // some 5,000 digits: more is a slip of the keyboard, and would fill the memory

template <class T>
bool ReadNumber(std::string_view _cell, void* _value) {
  std::optional<T> number = ParseNumber<T>(_cell);
  if (!number && _cell.find("Infinity") != _cell.npos) number = std::numeric_limits<T>::max();
  if (number) std::memcpy(_value, &*number, sizeof *number);
  return number.has_value();
}

bool ReadAmount(std::string_view _cell, BigInteger& _amount) {
  std::vector<std::string_view> parts = Cells::Split(_cell, Cells::SEPARATOR_2);
  std::erase(parts, std::string_view());
  if (parts.empty()) return _amount = 0, true;
  if (parts.size() == 1) {
    std::optional<BigInteger> amount = BigInteger::Parse(parts[0]);
    if (amount) _amount = std::move(*amount);
    return amount.has_value();
  }
  try {
    _amount = Cells::GroupedAmount(parts[0], parts[1]);
    return true;
  } catch (const BadInput&) {
    return false;
  }
}

bool IsNumber(TypeInfo::Kind _kind) {
  return _kind == TypeInfo::Bool || _kind == TypeInfo::Int32 || _kind == TypeInfo::Int64 || _kind == TypeInfo::Float ||
         _kind == TypeInfo::Double;
}

bool ReadList(std::string_view _cell, const TypeInfo& _type, void* _list) {
  const TypeInfo& element = _type.container.element();
  const bool isPlain = IsNumber(element.kind) && _cell.find(Cells::SEPARATOR_1) == _cell.npos;
  _type.container.clear(_list);
  for (std::string_view part : Cells::Split(_cell, isPlain ? Cells::SEPARATOR_2 : Cells::SEPARATOR_1))
    if (!Cells::Read(part, element, _type.container.add(_list, {}))) return false;
  return true;
}
}

std::vector<std::string_view> Cells::Split(std::string_view _text, std::string_view _separator) {
  std::vector<std::string_view> parts;
  if (_text.empty()) return parts;
  for (size_t end; (end = _text.find(_separator)) != _text.npos; _text.remove_prefix(end + _separator.size()))
    parts.push_back(_text.substr(0, end));
  parts.push_back(_text);
  return parts;
}

std::vector<int32_t> Cells::Ids(std::string_view _text) {
  std::vector<int32_t> ids;
  for (std::string_view part : Split(_text, SEPARATOR_1)) {
    const std::optional<int32_t> id = ParseNumber<int32_t>(part);
    if (!id) throw BadInput("no id: " + std::string(part));
    ids.push_back(*id);
  }
  return ids;
}

BigInteger Cells::GroupedAmount(std::string_view _groups, std::string_view _number) {
  const std::optional<int32_t> groups = ParseNumber<int32_t>(_groups);
  if (!groups || *groups > MostGroups) throw BadInput("no groups of digits: " + std::string(_groups));
  if (*groups == 1) {
    if (const std::optional<int32_t> number = ParseNumber<int32_t>(_number)) return *number;
    throw BadInput("no whole number: " + std::string(_number));
  }
  const std::optional<double> number = ParseNumber<double>(_number);
  if (!number || std::isnan(*number)) throw BadInput("no number: " + std::string(_number));
  if (*groups < 1) return 0;
  return BigInteger(TruncToInt32(*number * 1000)) * BigInteger::Pow10(3 * *groups - 3) / 1000;
}

bool Cells::Read(std::string_view _cell, const TypeInfo& _type, void* _value) {
  switch (_type.kind) {
    case TypeInfo::Bool: return FromText(TrimBlanks(_cell), _type, _value);
    case TypeInfo::Int32: return ReadNumber<int32_t>(_cell, _value);
    case TypeInfo::Int64: return ReadNumber<int64_t>(_cell, _value);
    case TypeInfo::Float: return ReadNumber<float>(_cell, _value);
    case TypeInfo::Double: {  // tables hold single precision: 0.1 is 0.100000001490116 in every formula
      float number = 0;
      const bool isNumber = ReadNumber<float>(_cell, &number);
      if (isNumber) *static_cast<double*>(_value) = static_cast<double>(number);
      return isNumber;
    }
    case TypeInfo::Enum: return _cell.empty() || FromText(_cell, _type, _value);
    case TypeInfo::List: return ReadList(_cell, _type, _value);
    default:
      if (&_type == &TypeOf<BigInteger>()) return ReadAmount(_cell, *static_cast<BigInteger*>(_value));
      return FromText(_cell, _type, _value);
  }
}
