#pragma once
#include "base/numbers.hpp"
#include "server/people/player.hpp"

#include <deque>

// The administrator's console. A command is a function beside its topic, entered by one line:
//   static std::string SetCurrency(Player& _player, Arguments& _arguments) { ... return "what it did"; }
//   COMMAND(SETCURRENCY, SetCurrency);
namespace Server {

// What stands behind a command, "KEY;first;second". A missing or wrong one throws BadInput with what was expected.
class Arguments {
 public:
  explicit Arguments(std::string_view _input);
  explicit Arguments(std::deque<std::string> _words) : m_words(std::move(_words)) {}

  bool IsEmpty() const { return m_words.empty(); }
  std::string Take(const char* _what);
  template <class T>
  T TakeMember(const char* _what) {  // of an enumeration, in any case
    const std::string name = Take(_what);
    const std::optional<int32_t> value = MembersOf(T()).ValueOf(name, true);
    if (!value) throw BadInput(name + " is no " + _what);
    return T(*value);
  }
  int32_t TakeId(const char* _what);
  double TakeNumber(const char* _what);
  int32_t TakeWithin(const char* _what, int32_t _lowest, int32_t _highest);  // the nearest one that is allowed
  BigInteger TakeAmount(const char* _what);                                  // also "12B 345A" or "12.34B"
  std::vector<WealthValue> TakeReward();                                     // "Currency,Gold,100", several with || between them

  const std::string& Notes() const { return m_notes; }  // numbers that were not taken as they stood

 private:
  std::deque<std::string> m_words;
  std::string m_notes;
};

using Command = std::string (*)(Player&, Arguments&);
std::string RunCommand(ServerCheatKey _key, Player& _player, Arguments& _arguments);  // for one that stands for several
bool AddCommand(ServerCheatKey _key, Command _command);

#define COMMAND(key, function) [[maybe_unused]] static const bool key##_IsACommand = AddCommand(ServerCheatKey::key, function)

}
