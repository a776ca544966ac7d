#include "balance/index/settings.hpp"

#include "base/numbers.hpp"

AnySettings::AnySettings(const TableData::Table<TableData_Setting>& _rows, const EnumInfo& _members, Numbers _numbers)
    : m_members(_members), m_numbers(_numbers) {
  for (const TableData_Setting& row : _rows) Add(row.Name, row.Value);
}
AnySettings::AnySettings(const TableData::Table<TableData_KeySetting>& _rows, const EnumInfo& _members, Numbers _numbers)
    : m_members(_members), m_numbers(_numbers) {
  for (const TableData_KeySetting& row : _rows) Add(row.Key, row.Value);
}

void AnySettings::Add(const std::string& _name, const std::string& _value) {
  std::optional<int32_t> member = m_members.ValueOf(_name);
  if (!member) member = ParseNumber<int32_t>(_name);
  if (!member) throw BadInput("unknown setting " + _name);
  if (!m_values.emplace(*member, _value).second) throw BadInput("two settings " + _name);
}

const std::string& AnySettings::Text(int32_t _setting) const {
  static const std::string none;
  const auto found = m_values.find(_setting);
  return found == m_values.end() ? none : found->second;
}

template <class T>
T AnySettings::Number(int32_t _setting) const {
  const std::string& text = Text(_setting);
  const std::optional<T> number = ParseNumber<T>(text);
  if (number || m_numbers == Lenient || !m_values.contains(_setting)) return number.value_or(0);
  throw BadInput("setting " + std::string(m_members.NameOf(_setting)) + " is no number: " + text);
}
template int32_t AnySettings::Number(int32_t) const;
template int64_t AnySettings::Number(int32_t) const;
template float AnySettings::Number(int32_t) const;
template double AnySettings::Number(int32_t) const;
