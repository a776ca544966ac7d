#include "core/preferences.hpp"

#include "base/errors.hpp"
#include "base/file.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

#include <charconv>

namespace {
using Values = std::map<std::string, Preferences::Value>;

// Blanks, line ends and percent signs as %XX, so that a line has three words.
std::string Escape(const std::string& _text) {
  std::string escaped;
  for (char letter : _text) {
    if (static_cast<unsigned char>(letter) > ' ' && letter != '%') escaped += letter;
    else escaped += {'%', "0123456789ABCDEF"[static_cast<unsigned char>(letter) >> 4], "0123456789ABCDEF"[letter & 15]};
  }
  return escaped;
}
std::optional<std::string> Unescape(std::string_view _text) {
  std::string text;
  for (size_t i = 0; i < _text.size(); i++) {
    if (_text[i] != '%') {
      text += _text[i];
      continue;
    }
    unsigned char letter = 0;
    const char* digits = _text.data() + i + 1;
    if (i + 3 > _text.size() || std::from_chars(digits, digits + 2, letter, 16).ptr != digits + 2) return std::nullopt;
    text += static_cast<char>(letter);
    i += 2;
  }
  return text;
}

std::string Line(const std::string& _name, const Preferences::Value& _value) {
  const std::string name = " " + Escape(_name) + " ";
  if (const auto* number = std::get_if<int32_t>(&_value)) return "int" + name + std::to_string(*number) + "\n";
  if (const auto* real = std::get_if<float>(&_value)) return "float" + name + GeneralText(static_cast<double>(*real)) + "\n";
  return "text" + name + Escape(std::get<std::string>(_value)) + "\n";
}

bool ReadLine(std::string_view _line, Values& _values) {
  const size_t first = _line.find(' '), second = _line.find(' ', first + 1);
  if (first == _line.npos || second == _line.npos) return false;
  const std::string_view kind = _line.substr(0, first), text = _line.substr(second + 1);
  const std::optional<std::string> name = Unescape(_line.substr(first + 1, second - first - 1));
  if (!name) return false;
  auto set = [&](auto _value) {
    if (_value) _values[*name] = *_value;
    return _value.has_value();
  };
  if (kind == "int") return set(ParseNumber<int32_t>(text));
  if (kind == "float") return set(ParseNumber<float>(text));
  return kind == "text" && set(Unescape(text));
}

Values ReadAll(const std::filesystem::path& _file) {
  Values values;
  std::string text;
  try {
    text = ReadFileIfThere(_file).value_or("");
  } catch (const FileError& error) {
    LogError(error.what());
  }
  size_t damaged = 0;
  for (std::string_view rest = text; !rest.empty();) {
    const size_t end = rest.find('\n');
    if (end == rest.npos || !ReadLine(rest.substr(0, end), values)) damaged++;  // a line without its end was cut short
    rest.remove_prefix(end == rest.npos ? rest.size() : end + 1);
  }
  if (damaged) LogError(_file.string() + ": " + std::to_string(damaged) + " damaged entries are lost");
  return values;
}
}

Preferences::Preferences(std::filesystem::path _file) : m_file(std::move(_file)), m_values(ReadAll(m_file)) {}

Preferences& Preferences::Shared() {
  static Preferences preferences(Paths::Config() / "preferences.txt");
  return preferences;
}

void Preferences::Set(const std::string& _name, Value _value) {
  m_values[_name] = std::move(_value);
  m_changed[_name] = true;
}
void Preferences::Remove(const std::string& _name) {
  m_values.erase(_name);
  m_changed[_name] = true;
}
void Preferences::Clear() {
  m_values.clear();
  m_changed.clear();
  m_isCleared = true;
}

void Preferences::Flush() {
  if (m_changed.empty() && !m_isCleared) return;
  try {
    const FileLock lock(m_file.string() + ".lock");
    Values values = m_isCleared ? Values() : ReadAll(m_file);
    for (const auto& [name, _] : m_changed) {
      auto own = m_values.find(name);
      if (own == m_values.end()) values.erase(name);
      else values[name] = own->second;
    }
    std::string text;
    for (const auto& [name, value] : values) text += Line(name, value);
    WriteFile(m_file, text);
    m_values = std::move(values);
    m_changed.clear();
    m_isCleared = false;
  } catch (const FileError& error) {
    LogError(std::string("preferences are not saved: ") + error.what());
  }
}
