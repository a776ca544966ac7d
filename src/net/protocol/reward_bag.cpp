#include "net/protocol/reward_bag.hpp"

namespace Share::Define {

SProperty SProperty::Parse(std::string_view _text) {
  constexpr std::string_view SEPARATOR = "||";
  std::vector<WealthValue> values;
  for (size_t start = 0; start != _text.npos;) {
    const size_t end = _text.find(SEPARATOR, start);
    values.push_back(WealthValue::Parse(_text.substr(start, end - start)));
    start = end == _text.npos ? end : end + SEPARATOR.size();
  }
  return SProperty(values);
}

void SProperty::Add(const WealthValue& _value) {
  if (_value.amount <= 0) return;
  if (_value.type != WealthType::ManaStone) return commons.push_back(_value);
  SManaStone stone;
  stone.tableid = _value.id;
  manastones.push_back(stone);
}

void SProperty::Add(const SProperty& _other) {
  for (const WealthValue& value : _other.commons) commons.push_back(value);
  for (const SManaStone& stone : _other.manastones) manastones.push_back(stone);
}

void SProperty::AddRange(const std::vector<WealthValue>& _values) {
  for (const WealthValue& value : _values) {
    if (value.type == WealthType::Equip) commons.push_back(value);
    else Add(value);
  }
}

}  // namespace Share::Define
