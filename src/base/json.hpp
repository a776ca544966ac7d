#pragma once
#include "base/type_info.hpp"

// Absent values are left out; enums are numbers, but names where they are keys; types with only a text form are strings.
std::string WriteJson(const TypeInfo& _type, const void* _value);
// Names match exactly, else in any case. Within a record null is skipped, and so are unknown names unless the reader is strict,
// which suits files that people write by hand. Throws BadInput with the place of the fault.
void ReadJson(std::string_view _json, const TypeInfo& _type, void* _value, bool _isStrict = false);

template <class T>
std::string ToJson(const T& _value) {
  return WriteJson(TypeOf<T>(), &_value);
}
template <class T>
T FromJson(std::string_view _json, bool _isStrict = false) {  // a new value: damaged input never leaves an old one half changed
  T value{};
  ReadJson(_json, TypeOf<T>(), &value, _isStrict);
  return value;
}
