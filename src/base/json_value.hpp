#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

// A JSON text whose values have no fixed form, such as the keys of a movement. Whoever knows the form reads it into a record
// with ReadJson instead. Asking for what is missing or of another kind throws BadInput.
class JsonValue {
 public:
  using Members = std::vector<std::pair<std::string, JsonValue>>;  // in the order of the file
  static JsonValue Parse(std::string_view _json);

  bool IsNull() const { return std::holds_alternative<std::monostate>(m_value); }
  bool IsNumber() const { return std::holds_alternative<double>(m_value); }
  bool IsText() const { return std::holds_alternative<std::string>(m_value); }
  bool IsList() const { return std::holds_alternative<std::vector<JsonValue>>(m_value); }

  float Number() const;
  bool Flag() const;
  const std::string& Text() const;
  const std::vector<JsonValue>& Items() const;
  const Members& GetMembers() const;
  const JsonValue& operator[](size_t _index) const;
  const JsonValue& operator[](std::string_view _name) const;
  const JsonValue* Find(std::string_view _name) const;  // null where this object has none of that name
  float NumberAt(size_t _index, float _missing) const;  // of a list whose last values may be left out

 private:
  std::variant<std::monostate, bool, double, std::string, std::vector<JsonValue>, Members> m_value;
  friend struct JsonValueReader;
};
