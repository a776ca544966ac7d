#include "engine/assets/localize_text.hpp"

#include "base/markup.hpp"
#include "base/numbers.hpp"
#include "base/type_info.hpp"
#include "base/unicode.hpp"
#include "engine/assets/localize_manager.hpp"

#include <algorithm>

struct LocalizeText::Kind {
  std::string name;
  size_t parts = 0;  // at least so many; 0: all that stands behind the name is one
  void (*write)(std::string& _text, const Command& _command, const TextArguments& _arguments) = nullptr;
  Value value = nullptr;
  bool canBeNegative = false;
};

struct TextCommands {
  using Kind = LocalizeText::Kind;
  using Command = LocalizeText::Command;

  static void Plain(std::string& _text, const Command& _command, const TextArguments&) { _text += _command.parts[0]; }
  static void NewLine(std::string& _text, const Command&, const TextArguments&) { _text += '\n'; }
  static void Argument(std::string& _text, const Command& _command, const TextArguments& _arguments) {
    const size_t number = static_cast<size_t>(*ParseNumber<int32_t>(_command.parts[0]));
    _text += number <= _arguments.size() ? _arguments[number - 1] : "paramError=" + std::to_string(number);
  }
  static void Key(std::string& _text, const Command& _command, const TextArguments&) {
    _text += LocalizeManager::Instance().GetLocalizeStr(_command.parts[0]);
  }
  static void Particle(std::string& _text, const Command& _command, const TextArguments&) {
    if (_text.empty()) return;
    size_t last = _text.size() - 1;
    while (last > 0 && (_text[last] & 0xC0) == 0x80) last--;
    std::string_view letter = std::string_view(_text).substr(last);
    _text += _command.parts[HasFinalConsonant(Unicode::Take(letter))];
  }
  static bool HasFinalConsonant(char32_t _letter) { return _letter >= 0xAC00 && _letter <= 0xD7A3 && (_letter - 0xAC00) % 28 != 0; }

  static void Percentage(std::string& _text, const Command& _command, const TextArguments& _arguments) {
    const Kind& kind = *_command.kind;
    _text += "<color=" + _command.parts[0] + ">";
    if (const std::optional<double> value = kind.value(_command.parts, _arguments)) {
      const bool isTurned =
          kind.canBeNegative && _command.parts.size() > kind.parts && EqualInAnyCase(TrimBlanks(_command.parts[kind.parts]), "true");
      _text += GroupedText(ShortText(isTurned ? -*value : *value, 2)) + "%";
    }
    _text += "</color>";
  }

  static std::map<std::string, Kind, std::less<>>& All() {
    static std::map<std::string, Kind, std::less<>> all;
    if (all.empty())
      for (const Kind& kind :
           {Kind{"text", 0, &Plain}, {"param", 0, &Argument}, {"key", 0, &Key}, {"kr", 2, &Particle}, {"enter", 0, &NewLine}})
        all.emplace(kind.name, kind);
    return all;
  }
  static Command Text(std::string _text) { return {&All().at("text"), {std::move(_text)}}; }
};

namespace {
constexpr std::string_view OPEN_PARAM = "<%", CLOSE_PARAM = "%>";
constexpr int STACK_EXCEPTION_MAX_COUNT = 5;  // texts within texts; a text that names itself ends here
constexpr int MostCommands = 1000;            // of one text with all that is in it

// What stands before the separator; the text loses both.
std::string_view TakeTo(std::string_view& _text, std::string_view _separator) {
  const size_t end = std::min(_text.find(_separator), _text.size());
  const std::string_view part = _text.substr(0, end);
  _text.remove_prefix(std::min(end + _separator.size(), _text.size()));
  return part;
}
}

bool LocalizeText::AddValue(const char* _name, size_t _parts, Value _value, bool _canBeNegative) {
  if (TextCommands::All().emplace(_name, Kind{_name, _parts, &TextCommands::Percentage, _value, _canBeNegative}).second) return true;
  std::fprintf(stderr, "two commands of texts are called %s\n", _name);
  std::abort();
}

LocalizeText::LocalizeText(std::string_view _source) {
  while (!_source.empty() || m_commands.empty()) {
    const size_t begin = _source.find(OPEN_PARAM);
    const size_t end = begin == _source.npos ? begin : _source.find(CLOSE_PARAM, begin + OPEN_PARAM.size());
    if (end == _source.npos) {  // a command without its end is text when it stands alone, and else is left out with what follows
      const size_t kept = m_commands.empty() ? _source.npos : begin;
      if (kept != 0) m_commands.push_back(TextCommands::Text(std::string(_source.substr(0, kept))));
      return;
    }
    if (begin > 0) m_commands.push_back(TextCommands::Text(std::string(_source.substr(0, begin))));
    m_commands.push_back(Read(_source.substr(begin + OPEN_PARAM.size(), end - begin - OPEN_PARAM.size())));
    _source.remove_prefix(end + CLOSE_PARAM.size());
  }
}

LocalizeText::Command LocalizeText::Read(std::string_view _command) {
  std::string command(_command);
  for (size_t i; (i = command.find(OPEN_PARAM)) != command.npos;) command.erase(i, OPEN_PARAM.size());
  std::string_view rest = command;
  const std::string name = LowerCase(TakeTo(rest, ":"));
  std::string_view data = TakeTo(rest, ":");

  if (ParseNumber<int32_t>(name) > 0) return {&TextCommands::All().at("param"), {name}};
  const auto found = TextCommands::All().find(name);
  if (found == TextCommands::All().end() || name == "text" || name == "param") return TextCommands::Text("errorCmd(" + name + ")");
  const Kind& kind = found->second;
  if (kind.parts == 0) return {&kind, {std::string(data)}};
  Parts parts;
  const std::string whole(data);
  for (bool isLast = false; !isLast;) {
    isLast = data.find('/') == data.npos;
    parts.emplace_back(TakeTo(data, "/"));
  }
  if (parts.size() < kind.parts) return TextCommands::Text("error(" + whole + ")");
  return {&kind, std::move(parts)};
}

std::string LocalizeText::Write(const TextArguments& _arguments) const {
  static int s_depth = 0, s_commands = 0;
  struct Level {
    Level() {
      if (s_depth++ == 0) s_commands = 0;
    }
    ~Level() { s_depth--; }
  } level;
  std::string text;
  for (const Command& command : m_commands)
    if (++s_commands > MostCommands || text.size() > LongestText) break;
    else if (s_depth > STACK_EXCEPTION_MAX_COUNT) text += "overflow(" + command.kind->name + ")";
    else command.kind->write(text, command, _arguments);
  text.resize(Unicode::CutBytes(text, LongestText).size());
  return text;
}
