#pragma once
#include "balance/table.hpp"

#include <unordered_map>

// The rows of a setting table by the members of an enum. A setting without a row is an empty text and the number 0.
class AnySettings {
 public:
  // What a text that is no number reads as: nothing special, or an error.
  enum Numbers { Lenient, Strict };

 protected:
  AnySettings(const TableData::Table<TableData_Setting>& _rows, const EnumInfo& _members, Numbers _numbers);
  AnySettings(const TableData::Table<TableData_KeySetting>& _rows, const EnumInfo& _members, Numbers _numbers);
  void Add(const std::string& _name, const std::string& _value);  // throws BadInput for an unknown or second name
  const std::string& Text(int32_t _setting) const;
  template <class T>
  T Number(int32_t _setting) const;

  const EnumInfo& m_members;
  const Numbers m_numbers;
  std::unordered_map<int32_t, std::string> m_values;
};

template <class Key>
class Settings : public AnySettings {
 public:
  template <class Rows>
  explicit Settings(const Rows& _rows, Numbers _numbers = Lenient) : AnySettings(_rows, MembersOf(Key()), _numbers) {}
  const std::string& Text(Key _setting) const { return AnySettings::Text(static_cast<int32_t>(_setting)); }
  int32_t Int(Key _setting) const { return Number<int32_t>(static_cast<int32_t>(_setting)); }
  int64_t Long(Key _setting) const { return Number<int64_t>(static_cast<int32_t>(_setting)); }
  float Float(Key _setting) const { return Number<float>(static_cast<int32_t>(_setting)); }
  double Double(Key _setting) const { return Number<double>(static_cast<int32_t>(_setting)); }
  template <class T>
  T Member(Key _setting) const {  // the first member for a text that names none
    return FromText<T>(Text(_setting)).value_or(T{});
  }
};
