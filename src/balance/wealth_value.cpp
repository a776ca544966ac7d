#include "balance/wealth_value.hpp"

#include "balance/cells.hpp"
#include "base/numbers.hpp"

using namespace TableData;

namespace {
// Currencies, tickets and tools are named in texts; all else has the number of its row.
template <class T>
int32_t Member(std::string_view _text) {
  if (const std::optional<T> member = FromText<T>(_text)) return static_cast<int32_t>(*member);
  throw BadInput("unknown " + std::string(_text));
}
int32_t ReadId(WealthType _type, std::string_view _text) {
  switch (_type) {
    case WealthType::Currency: return Member<CurrencyType>(_text);
    case WealthType::AdmissionTicket: return Member<AdmissionTicketType>(_text);
    case WealthType::ToolItem: return Member<ToolItemType>(_text);
    default:
      if (const std::optional<int32_t> id = ParseNumber<int32_t>(_text)) return *id;
      throw BadInput("no id: " + std::string(_text));
  }
}

BigInteger ReadAmount(const std::vector<std::string_view>& _parts, size_t _first) {
  if (_parts.size() <= _first) return 0;
  if (_parts.size() > _first + 1) return Cells::GroupedAmount(_parts[_first], _parts[_first + 1]);
  if (std::optional<BigInteger> amount = BigInteger::Parse(_parts[_first])) return std::move(*amount);
  throw BadInput("no amount: " + std::string(_parts[_first]));
}
}

WealthValue WealthValue::Parse(std::string_view _text) {
  const std::vector<std::string_view> parts = Cells::Split(_text, Cells::SEPARATOR_2);
  const auto refuse = [&](std::string_view _what) { return BadInput("not implemented " + std::string(_what)); };
  if (parts.empty()) throw refuse(_text);
  if (const std::optional<CurrencyType> currency = FromText<CurrencyType>(parts[0])) {
    if (*currency == CurrencyType::None || *currency == CurrencyType::End) throw refuse(ToText(*currency));
    return {*currency, ReadAmount(parts, 1)};
  }
  const std::optional<WealthType> type = FromText<WealthType>(parts[0]);
  if (!type) throw refuse(_text);
  if (*type == WealthType::None || *type == WealthType::End) throw refuse(ToText(*type));
  return {*type, ReadId(*type, parts.size() > 1 ? parts[1] : std::string_view()), ReadAmount(parts, 2)};
}

std::string WealthValue::Format() const { return ToText(type) + "," + std::to_string(id) + "," + amount.ToString(); }

void TableData::MergeInto(std::vector<WealthValue>& _values, const WealthValue& _value) {
  const auto isSame = [&](const WealthValue& _each) { return _each.type == _value.type && _each.id == _value.id; };
  const auto same = std::ranges::find_if(_values, isSame);
  if (same == _values.end()) _values.push_back(_value);
  else same->amount += _value.amount;
}

WealthValueRegex::WealthValueRegex(std::string_view _pattern) {
  for (std::string_view element : Cells::Split(_pattern, Cells::SEPARATOR_1)) {
    if (element.empty()) continue;
    try {
      const std::vector<std::string_view> parts = Cells::Split(element, Cells::SEPARATOR_2);
      const WealthType type = static_cast<WealthType>(Member<WealthType>(parts[0]));
      auto entry = std::find_if(m_map.begin(), m_map.end(), [&](const auto& _entry) { return _entry.first == type; });
      if (entry == m_map.end()) entry = m_map.insert(entry, {type, {}});
      for (size_t i = 1; i < parts.size(); i++) entry->second.push_back(ReadId(type, parts[i]));
    } catch (const BadInput& error) {
      throw BadInput("conversion failed " + std::string(element) + ": " + error.what());
    }
  }
}

bool WealthValueRegex::IsMatch(const WealthValue& _value) const {
  for (const auto& [type, ids] : m_map)
    if (type == _value.type) return ids.empty() || std::find(ids.begin(), ids.end(), _value.id) != ids.end();
  return false;
}

std::vector<WealthValue> WealthValueRegex::Items() const {
  std::vector<WealthValue> items;
  for (const auto& [type, ids] : m_map) {
    if (ids.empty()) items.emplace_back(type, -1, 0);
    for (int32_t id : ids) items.emplace_back(type, id, 0);
  }
  return items;
}
