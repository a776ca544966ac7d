#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

using TextArguments = std::vector<std::string>;

// A text of the language files. It may hold commands:
//   <%1%>           the first argument       <%kr:가/이%>  a Korean particle: the second after a final consonant, else the first
//   <%key:Attack%>  the text of another key  <%enter%>    a new line
//   <%playercharacterskill:#13CA00/9/1%>     a colored percentage, see TEXT_VALUE
// They are found once, when the text is loaded. A mistake in one shows in the text, where whoever writes it sees it.
class LocalizeText {
 public:
  explicit LocalizeText(std::string_view _source);
  std::string Write(const TextArguments& _arguments) const;

  using Parts = std::vector<std::string>;  // what stands behind the name, between "/"
  using Value = std::optional<double> (*)(const Parts& _parts, const TextArguments& _arguments);
  static bool AddValue(const char* _name, size_t _parts, Value _value, bool _canBeNegative = true);

 private:
  friend struct TextCommands;
  struct Kind;
  struct Command {
    const Kind* kind;
    Parts parts;
  };
  static Command Read(std::string_view _command);
  std::vector<Command> m_commands;
};

// A command that shows a value of the player's growth, entered beside the code that knows it. The first of its parts is the
// color; "true" behind the last turns the sign. The function gives the percentage, or nothing for an id that leads nowhere:
//   std::optional<double> CompanionSkill(const LocalizeText::Parts& _parts, const TextArguments& _arguments);
//   TEXT_VALUE("companionskill", 4, CompanionSkill);
#define TEXT_VALUE(name, parts, function, ...) \
  [[maybe_unused]] static const bool function##IsATextValue = LocalizeText::AddValue(name, parts, function __VA_OPT__(, ) __VA_ARGS__)
