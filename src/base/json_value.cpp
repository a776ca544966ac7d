#include "base/json_value.hpp"

#include "base/errors.hpp"

#include <rapidjson/document.h>

#include <cmath>

struct JsonValueReader {
  static JsonValue Read(const rapidjson::Value& _json) {
    const auto text = [](const rapidjson::Value& _text) { return std::string(_text.GetString(), _text.GetStringLength()); };
    JsonValue value;
    if (_json.IsBool()) value.m_value = _json.GetBool();
    if (_json.IsNumber()) value.m_value = _json.GetDouble();
    if (_json.IsString()) value.m_value = text(_json);
    if (_json.IsArray()) {
      auto& items = value.m_value.emplace<std::vector<JsonValue>>();
      items.reserve(_json.Size());
      for (const auto& item : _json.GetArray()) items.push_back(Read(item));
    }
    if (_json.IsObject()) {
      auto& members = value.m_value.emplace<JsonValue::Members>();
      members.reserve(_json.MemberCount());
      for (const auto& [name, member] : _json.GetObject()) members.emplace_back(text(name), Read(member));
    }
    return value;
  }
};

namespace {
constexpr int MostNested = 50;  // reading follows the nesting, which must not exhaust the stack

void CheckNesting(std::string_view _json) {
  int depth = 0;
  bool isText = false;
  for (size_t i = 0; i < _json.size(); i++) {
    const char letter = _json[i];
    if (isText && letter == '\\') i++;
    else if (letter == '"') isText = !isText;
    else if (!isText && (letter == '[' || letter == '{') && ++depth > MostNested) throw BadInput("nested too deeply");
    else if (!isText && (letter == ']' || letter == '}')) depth--;
  }
}

template <class T>
const T& As(const auto& _value, const char* _kind) {
  const T* found = std::get_if<T>(&_value);
  if (!found) throw BadInput(std::string(_kind) + " was expected");
  return *found;
}
}

JsonValue JsonValue::Parse(std::string_view _json) {
  CheckNesting(_json);
  rapidjson::Document document;
  document.Parse(_json.data(), _json.size());
  if (document.HasParseError()) throw BadInput("no JSON at byte " + std::to_string(document.GetErrorOffset()));
  return JsonValueReader::Read(document);
}

float JsonValue::Number() const {
  const float number = static_cast<float>(As<double>(m_value, "a number"));
  if (!std::isfinite(number)) throw BadInput("a number is too large");
  return number;
}

bool JsonValue::Flag() const { return As<bool>(m_value, "true or false"); }
const std::string& JsonValue::Text() const { return As<std::string>(m_value, "a text"); }
const std::vector<JsonValue>& JsonValue::Items() const { return As<std::vector<JsonValue>>(m_value, "a list"); }
const JsonValue::Members& JsonValue::GetMembers() const { return As<Members>(m_value, "an object"); }

const JsonValue& JsonValue::operator[](size_t _index) const {
  const auto& items = Items();
  if (_index >= items.size()) throw BadInput("a list of " + std::to_string(items.size()) + " is too short");
  return items[_index];
}

const JsonValue* JsonValue::Find(std::string_view _name) const {
  for (const auto& [name, value] : GetMembers())
    if (name == _name) return &value;
  return nullptr;
}

const JsonValue& JsonValue::operator[](std::string_view _name) const {
  const JsonValue* found = Find(_name);
  if (!found) throw BadInput(std::string(_name) + " is missing");
  return *found;
}

float JsonValue::NumberAt(size_t _index, float _missing) const { return _index < Items().size() ? Items()[_index].Number() : _missing; }
