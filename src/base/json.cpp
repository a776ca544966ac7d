#include "base/json.hpp"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <charconv>
#include <cmath>
#include <cstring>

namespace {
using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

std::string_view View(const rapidjson::Value& _json) { return {_json.GetString(), _json.GetStringLength()}; }

// The shortest text that reads back as the same number; the text form of forms and cells would cut a float to 7 digits.
template <class T>
void WriteNumber(const void* _value, Writer& _out) {
  T number;
  std::memcpy(&number, _value, sizeof number);
  if (!std::isfinite(number)) throw std::domain_error("JSON has no form for an infinite number");
  char text[32];
  _out.RawValue(text, static_cast<size_t>(std::to_chars(text, text + sizeof text, number).ptr - text), rapidjson::kNumberType);
}

void Write(const TypeInfo& _type, const void* _value, Writer& _out) {
  switch (_type.kind) {
    case TypeInfo::Bool: _out.Bool(*static_cast<const bool*>(_value)); break;
    case TypeInfo::Int32:
    case TypeInfo::Enum: WriteNumber<int32_t>(_value, _out); break;
    case TypeInfo::UInt32: WriteNumber<uint32_t>(_value, _out); break;
    case TypeInfo::Int64: WriteNumber<int64_t>(_value, _out); break;
    case TypeInfo::Float: WriteNumber<float>(_value, _out); break;
    case TypeInfo::Double: WriteNumber<double>(_value, _out); break;
    case TypeInfo::Record:
      _out.StartObject();
      for (const FieldInfo& field : _type.fields) {
        const TypeInfo& type = field.type();
        const void* value = field.In(_value);
        if (type.container.isAbsent && type.container.isAbsent(value)) continue;
        _out.Key(field.name);
        Write(type, value, _out);
      }
      _out.EndObject();
      break;
    case TypeInfo::List:
      _out.StartArray();
      _type.container.visit(_value, [&](auto&, const void* _item) { Write(_type.container.element(), _item, _out); });
      _out.EndArray();
      break;
    case TypeInfo::Map:
      _out.StartObject();
      _type.container.visit(_value, [&](const std::string& _key, const void* _item) {
        _out.Key(_key.data(), static_cast<unsigned>(_key.size()));
        Write(_type.container.element(), _item, _out);
      });
      _out.EndObject();
      break;
    case TypeInfo::Box:
      if (_type.container.isAbsent(_value)) _out.Null();
      else _type.container.visit(_value, [&](auto&, const void* _item) { Write(_type.container.element(), _item, _out); });
      break;
    default: {
      std::string text = _type.toJson ? _type.toJson(_value) : ToText(_type, _value);
      _out.String(text.data(), static_cast<unsigned>(text.size()));
    }
  }
}

enum class Unknown { Skip, Refuse };
void Read(const rapidjson::Value& _json, const TypeInfo& _type, void* _value, Unknown _unknown);

void ReadAt(const std::string& _place, const rapidjson::Value& _json, const TypeInfo& _type, void* _value, Unknown _unknown) {
  try {
    Read(_json, _type, _value, _unknown);
  } catch (const BadInput& error) {
    throw BadInput(_place + ": " + error.what());
  }
}

void Read(const rapidjson::Value& _json, const TypeInfo& _type, void* _value, Unknown _unknown) {
  if (_json.IsNull()) return;
  switch (_type.kind) {
    case TypeInfo::Record:
      if (!_json.IsObject()) throw BadInput("an object was expected");
      for (const auto& [name, value] : _json.GetObject()) {
        const FieldInfo* field = _type.Find(View(name));
        if (!field) field = _type.Find(View(name), true);
        if (field) ReadAt(field->name, value, field->type(), field->In(_value), _unknown);
        else if (_unknown == Unknown::Refuse) throw BadInput("unknown name " + std::string(View(name)));
      }
      break;
    case TypeInfo::List:
      if (!_json.IsArray()) throw BadInput("a list was expected");
      _type.container.clear(_value);
      for (const auto& item : _json.GetArray()) ReadAt("item", item, _type.container.element(), _type.container.add(_value, {}), _unknown);
      break;
    case TypeInfo::Map:
      if (!_json.IsObject()) throw BadInput("an object was expected");
      _type.container.clear(_value);
      for (const auto& [name, value] : _json.GetObject()) {
        void* item = _type.container.add(_value, View(name));
        if (!item) throw BadInput("unknown key " + std::string(View(name)));
        ReadAt(name.GetString(), value, _type.container.element(), item, _unknown);
      }
      break;
    case TypeInfo::Box: Read(_json, _type.container.element(), _type.container.add(_value, {}), _unknown); break;
    default: {  // has a text form; the parser leaves numbers as text, so that none is rounded twice
      bool isText = _json.IsString() || _json.IsBool();
      std::string_view text = _json.IsString() ? View(_json) : _json.IsTrue() ? "true" : "false";
      if (isText && FromText(text, _type, _value)) break;
      if (!_type.members || _unknown == Unknown::Skip) throw BadInput("no " + _type.name);
      std::string names;  // whoever writes by hand does not know them by heart
      for (const EnumInfo::Member& member : _type.members->members) names += (names.empty() ? "" : ", ") + std::string(member.name);
      throw BadInput("\"" + std::string(text) + "\" is none of " + names);
    }
  }
}
}

std::string WriteJson(const TypeInfo& _type, const void* _value) {
  rapidjson::StringBuffer text;
  Writer writer(text);
  Write(_type, _value, writer);
  return {text.GetString(), text.GetSize()};
}

void ReadJson(std::string_view _json, const TypeInfo& _type, void* _value, bool _isStrict) {
  rapidjson::Document document;
  // Iterative, since deep nesting must not exhaust the stack.
  constexpr unsigned flags = rapidjson::kParseNumbersAsStringsFlag | rapidjson::kParseIterativeFlag;
  document.Parse<flags>(_json.data(), _json.size());
  if (document.HasParseError()) throw BadInput("no JSON at byte " + std::to_string(document.GetErrorOffset()));
  if (document.IsNull() && _type.kind == TypeInfo::Record) throw BadInput("an object was expected");
  Read(document, _type, _value, _isStrict ? Unknown::Refuse : Unknown::Skip);
}
