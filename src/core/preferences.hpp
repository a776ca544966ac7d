#pragma once
#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <variant>

// Values by name that outlive the program, in one text file: a line "kind name value" for each. A damaged line costs that
// value alone. Several games may share the file: each flush writes what this one has changed and keeps the rest.
class Preferences {
 public:
  using Value = std::variant<int32_t, float, std::string>;

  explicit Preferences(std::filesystem::path _file);
  static Preferences& Shared();  // of the player at this computer

  template <class T>
  T Get(const std::string& _name, const T& _default) const {  // also where the value is of another kind
    auto found = m_values.find(_name);
    const T* value = found == m_values.end() ? nullptr : std::get_if<T>(&found->second);
    return value ? *value : _default;
  }
  void Set(const std::string& _name, Value _value);
  bool Has(const std::string& _name) const { return m_values.contains(_name); }
  void Remove(const std::string& _name);
  void Clear();
  void Flush();  // a failure (a full disk) is logged, the old file stays whole, the next flush tries again

 private:
  std::filesystem::path m_file;
  std::map<std::string, Value> m_values;
  std::map<std::string, bool> m_changed;  // names set or removed since the last flush
  bool m_isCleared = false;
};
