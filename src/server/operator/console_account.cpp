#include "server/fights/absence.hpp"
#include "server/operator/console.hpp"
#include "server/people/accounts.hpp"
#include "server/store/kept_clock.hpp"
#include "server/store/shared_state.hpp"

namespace Server {

static std::string TellTime(Player& _player, Arguments&) { return _player.Now().ToString(); }
COMMAND(NOW, TellTime);

static std::string TellDelay(Player& _player, Arguments& _arguments) {
  return TellTime(_player, _arguments) + ", answers wait " + std::to_string(_player.state.session.delay) + " ms";
}
COMMAND(PING, TellDelay);

static std::string SetDelay(Player& _player, Arguments& _arguments) {
  _player.state.session.delay = _arguments.TakeWithin("milliseconds", 0, 9000);  // the game gives up after ten seconds
  return TellDelay(_player, _arguments);
}
COMMAND(SETPING, SetDelay);

static std::string GoForward(Player& _player, Arguments& _arguments) {
  const double days = std::clamp(_arguments.TakeNumber("days"), 0.0, 366.0);
  MoveClock(_player.services, days * OneDay);
  return std::to_string(days) + " days forward; everybody signs in anew";
}
COMMAND(FUTURE, GoForward);

// Kills behind the minutes count for quests, as if the player had walked.
static std::string SetTimeAway(Player& _player, Arguments& _arguments) {
  _player.state.absence.minutes = _arguments.TakeWithin("minutes", 0, LongestAbsence(_player));
  if (!_arguments.IsEmpty()) _player.Count(ConditionType::MonsterKill, _arguments.TakeWithin("kills", 0, 100000));
  return std::to_string(_player.state.absence.minutes) + " minutes away";
}
COMMAND(SETOFFLINE, SetTimeAway);

static std::string SignInElsewhere(Player&, Arguments&) { throw BadInput("the game does this by itself"); }
COMMAND(LOGIN, SignInElsewhere);

static std::string SetFakePlayer(Player& _player, Arguments& _arguments) {
  const std::string who = _arguments.Take("player id");
  int64_t& disguise = _player.state.session.disguise;
  disguise = ParseNumber<int64_t>(who).value_or(0);
  if (who == "current" || who == "Current" || disguise == _player.Id()) return disguise = 0, "yourself";
  if (_player.services.players.Look(disguise).player.playerid == 0) throw BadInput("no player " + who);
  return "until you sign in again you play a copy of player " + who;
}
COMMAND(SETFAKEPLAYER, SetFakePlayer);

static std::string BeginAnew(Player& _player, Arguments&) {
  Services& services = _player.services;
  auto row = services.database.Query("select account from players where id = ?", _player.Id());
  row.Next();
  const int64_t account = row.Number(0);
  const int32_t area = _player.state.player.area;
  Accounts::DeletePlayer(services, _player.Id());
  const int64_t id = Accounts::NewPlayer(services, account, area);
  _player.state = services.players.Find(id);
  return "a new player: " + std::to_string(id);
}
COMMAND(NEWPLAYER, BeginAnew);

static std::string SendReward(Player& _player, Arguments& _arguments) {
  _player.Mail(LetterFor(Occasion::Purchase, _arguments.TakeReward()));
  _player.Push(ServerChangeType::Postbox);
  return "sent";
}
COMMAND(GETPOST, SendReward);

static std::string SetCurrency(Player& _player, Arguments& _arguments) {
  const auto currency = _arguments.TakeMember<CurrencyType>("currency");
  const BigInteger amount = _arguments.TakeAmount("amount");
  if (currency == CurrencyType::None || currency == CurrencyType::End || currency == CurrencyType::AD) throw BadInput("nobody holds that");
  if (currency == CurrencyType::Cash) _player.state.currency[CurrencyType::PaidCash] = 0;
  _player.state.currency[currency == CurrencyType::Cash ? CurrencyType::FreeCash : currency] = amount;
  return ToText(currency) + ": " + amount.ToString();
}
COMMAND(SETCURRENCY, SetCurrency);

static std::string GiveReward(Player& _player, Arguments& _arguments) {
  std::string given;
  for (const WealthValue& value : _player.Give(_arguments.TakeReward()).commons) given += (given.empty() ? "" : "||") + value.Format();
  return given;
}
COMMAND(GETWEALTH, GiveReward);

static std::string SetTickets(Player& _player, Arguments& _arguments) {
  std::string name = _arguments.Take("ticket");
  constexpr std::string_view ending = "AdmissionTicket";
  if (!name.ends_with(ending)) name += ending;
  const std::optional<int32_t> type = MembersOf(AdmissionTicketType()).ValueOf(name, true);
  if (!type) throw BadInput(name + " is no ticket");
  int32_t& held = _player.state.ticket[AdmissionTicketType(*type)];
  held = _arguments.TakeWithin("number", 0, 9999);
  return name + ": " + std::to_string(held);
}
COMMAND(SETADMISSIONTICKET, SetTickets);

// Copies of players, for whoever wants to try something and come back.
static std::string CopyName(Arguments& _arguments) { return "player " + _arguments.Take("name"); }

static std::string KeepCopy(Player& _player, Arguments& _arguments) {
  const std::string name = CopyName(_arguments);
  SharedState::Write(_player.services.database, name, _player.state);
  return name + " is kept";
}
COMMAND(SAVEPLAYER, KeepCopy);

static std::string TakeCopy(Player& _player, Arguments& _arguments) {
  const std::string name = CopyName(_arguments);
  std::optional<PlayerState> copy = SharedState::Read<PlayerState>(_player.services.database, name);
  if (!copy) throw BadInput("there is no copy of " + name);
  copy->player = _player.state.player;
  copy->session = _player.state.session;
  copy->fight = {};
  _player.state = std::move(*copy);
  return "you are " + name;
}
COMMAND(LOADPLAYER, TakeCopy);

static std::string ListCopies(Player& _player, Arguments&) {
  std::string names;
  auto rows = _player.services.database.Query("select substr(name, 8) from shared where name like 'player %' order by name");
  while (rows.Next()) names += (names.empty() ? "" : "\n") + std::string(rows.Text(0));
  return names.empty() ? "no copies" : names;
}
COMMAND(LISTPLAYER, ListCopies);

}
