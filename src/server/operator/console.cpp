#include "server/operator/console.hpp"

#include "balance/cells.hpp"
#include "balance/index/social.hpp"
#include "balance/wealth_value.hpp"
#include "base/biginteger_manager.hpp"
#include "net/protocol/account_requests.hpp"
#include "server/people/admission.hpp"
#include "server/store/gifts.hpp"
#include "server/web/routes.hpp"

#include <algorithm>

namespace Server {

namespace {

std::map<ServerCheatKey, Command>& Commands() {
  static std::map<ServerCheatKey, Command> commands;
  return commands;
}

std::string Describe(const TableData_Accountcheat& _row) {
  std::string line = ToText(_row.Key);
  for (const std::string& argument : _row.ArgDesc) line += ";" + argument;
  return line + "  " + _row.Desc;
}

std::string Usage(ServerCheatKey _key) {
  const RowPtr<TableData_Accountcheat> row = TableManager::AccountSetting::GetAccountCheatWithCheatType(_key);
  return row ? Describe(*row) : ToText(_key);
}

}

bool AddCommand(ServerCheatKey _key, Command _command) {
  if (Commands().emplace(_key, _command).second) return true;
  std::fprintf(stderr, "two commands %s\n", ToText(_key).c_str());
  std::abort();
}

std::string RunCommand(ServerCheatKey _key, Player& _player, Arguments& _arguments) { return Commands().at(_key)(_player, _arguments); }

Arguments::Arguments(std::string_view _input) {
  while (!_input.empty()) {
    const size_t end = std::min(_input.find(';'), _input.size());
    m_words.emplace_back(TrimBlanks(_input.substr(0, end)));
    _input.remove_prefix(std::min(end + 1, _input.size()));
  }
}

std::string Arguments::Take(const char* _what) {
  if (m_words.empty() || m_words.front().empty()) throw BadInput(std::string(_what) + " is missing");
  std::string word = std::move(m_words.front());
  m_words.pop_front();
  return word;
}

int32_t Arguments::TakeId(const char* _what) {
  const std::string word = Take(_what);
  const std::optional<int32_t> id = ParseNumber<int32_t>(word);
  if (!id) throw BadInput(word + " is no " + _what);
  return *id;
}

double Arguments::TakeNumber(const char* _what) {
  const std::string word = Take(_what);
  const std::optional<double> number = ParseNumber<double>(word);
  if (!number || !std::isfinite(*number)) throw BadInput(word + " is no number of " + _what);
  return *number;
}

int32_t Arguments::TakeWithin(const char* _what, int32_t _lowest, int32_t _highest) {
  const double wanted = TakeNumber(_what);
  const auto taken = static_cast<int32_t>(std::clamp<double>(wanted, _lowest, _highest));
  if (taken != wanted) m_notes += std::string("\n") + _what + ": " + std::to_string(taken) + " is the nearest one allowed";
  return taken;
}

static bool HasUnit(std::string_view _text) {
  const size_t digits = std::min(_text.find_first_not_of("0123456789."), _text.size());
  return ParseNumber<double>(_text.substr(0, digits)) && BigintegerManager::GetSuffixesListIndex(_text.substr(digits)) > 0;
}

BigInteger Arguments::TakeAmount(const char* _what) {
  const std::string word = Take(_what);
  if (const std::optional<BigInteger> number = BigInteger::Parse(word); number && *number >= 0) return *number;
  std::vector<std::string_view> groups = Cells::Split(word, " ");
  if (groups.size() > 1 && BigInteger::Parse(groups.back())) groups.pop_back();  // ones, as in "12A 345"
  if (!std::ranges::all_of(groups, HasUnit)) throw BadInput(word + " is no " + _what);
  return BigintegerManager::StringSuffixToBigInteger(word);
}

std::vector<WealthValue> Arguments::TakeReward() {
  const std::string words = Take("reward");
  std::vector<WealthValue> rewards;
  for (const std::string_view word : Cells::Split(words, Cells::SEPARATOR_1)) {
    const std::optional<WealthValue> reward = FromText<WealthValue>(word);
    if (!reward) throw BadInput("there is no reward \"" + std::string(word) + "\"; write it like FreeCash,100 or Equip,9,1");
    CheckGift(*reward);
    rewards.push_back(*reward);
  }
  return rewards;
}

static std::string Help(Player&, Arguments&) {
  std::string lines;
  for (const TableData_Accountcheat& row : TableManager::AccountSetting::GetAccountCheatList())
    lines += (lines.empty() ? "" : "\n") + Describe(row);
  return lines;
}
COMMAND(HELP, Help);

static ResAdminConsole Console(const ReqAdminConsole& _request, Player& _player) {
  if (!Accounts::IsAdministrator(_player.services, _player.Id())) throw Refusal{ErrorCode::NOT_ADMIN_ACCOUNT};
  Arguments arguments(_request.input);
  ResAdminConsole reply;
  reply.arg0 = None;
  try {
    const auto key = arguments.TakeMember<ServerCheatKey>("command");
    reply.key = ToText(key);
    const auto command = Commands().find(key);
    if (command == Commands().end()) {
      reply.output = "not there yet";
      return reply;
    }
    const PlayerState before = _player.state;
    try {
      reply.output = command->second(_player, arguments) + arguments.Notes();
      reply.apply = true;
    } catch (const BadInput& error) {
      _player.state = before;
      reply.output = std::string(error.what()) + "\n" + Usage(key);
    }
  } catch (const BadInput& error) {
    reply.output = std::string(error.what()) + "; HELP lists all commands";
  }
  return reply;
}
SERVE(Admin_Console, Console);

}
