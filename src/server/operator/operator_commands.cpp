#include "server/operator/operator_commands.hpp"

#include "server/people/accounts.hpp"
#include "server/people/mail.hpp"
#include "server/store/shared_state.hpp"
#include "server/web/game_hub.hpp"

#include <thread>

namespace Server {

namespace {

struct Account {
  int64_t player;
  std::string name;  // with the player's number
};

Account TakePlayer(Services& _services, Arguments& _arguments) {
  const int32_t id = _arguments.TakeId("player's number");
  const SPlayer player = _services.players.PartOf(id, &PlayerState::player);
  if (player.playerid == 0) throw BadInput("there is no player " + std::to_string(id));
  return {id, player.nickname + " (player " + std::to_string(id) + ")"};
}

std::string Find(Services& _services, Arguments& _arguments) {
  const std::string name = _arguments.Take("name");
  std::string found;
  auto rows = _services.database.Query(
      "select players.id, area, bannedto, reason from players join accounts on accounts.id = account join states on player = players.id"
      " and part = 'player' where json_extract(data, '$.nickname') = ? collate nocase order by players.id",
      name);
  while (rows.Next()) {
    const DateTime visit = _services.players.PartOf(rows.Number(0), &PlayerState::session).lastcontact;
    found += std::string(found.empty() ? "" : "\n") + "player " + std::to_string(rows.Number(0)) + ", area " +
             std::to_string(rows.Number(1)) + ", here until " + visit.ToString();
    if (rows.Text(2) > _services.clock.Now().ToJsonText())
      found += ", banned until " + std::string(rows.Text(2)) + ": " + std::string(rows.Text(3));
  }
  return found.empty() ? "nobody is called " + name : found;
}

void SetBan(Services& _services, int64_t _player, const std::string& _until, const std::string& _reason) {
  _services.database.Run("update accounts set bannedto = ?, reason = ? where id = (select account from players where id = ?)", _until,
                         _reason, _player);
}

std::string Ban(Services& _services, Arguments& _arguments) {
  const Account account = TakePlayer(_services, _arguments);
  const DateTime until = _services.clock.Now().AddDays(_arguments.TakeWithin("days", 1, 10000));
  SetBan(_services, account.player, until.ToJsonText(), _arguments.Take("reason"));
  return account.name + " is banned until " + until.ToString();
}

std::string Unban(Services& _services, Arguments& _arguments) {
  const Account account = TakePlayer(_services, _arguments);
  SetBan(_services, account.player, "", "");
  return account.name + " may come back";
}

std::string AnnounceMaintenance(Services& _services, Arguments& _arguments) {
  const int32_t minutes = _arguments.TakeWithin("minutes", 0, 100000);
  if (minutes == 0 && !Accounts::IsRunning(_services, Accounts::Maintenance(_services))) return "everybody may play already";
  Accounts::MaintenanceRecord maintenance;
  maintenance.isover = minutes == 0;
  maintenance.endtime = _services.clock.Now().AddSeconds(60.0 * minutes);
  if (minutes > 0) maintenance.msg = _arguments.Take("text");
  SharedState::Write(_services.database, "maintenance", maintenance);
  return minutes == 0 ? "everybody may play" : "nobody plays until " + maintenance.endtime.ToString();
}

std::string Mail(Services& _services, Arguments& _arguments) {
  const Account account = TakePlayer(_services, _arguments);
  Letter letter{.title = _arguments.Take("title"), .text = _arguments.Take("text")};
  if (!_arguments.IsEmpty()) letter.rewards = _arguments.TakeReward();
  Transaction transaction(_services.database);
  SendMail(_services, account.player, letter);
  _services.gameHub.Push(account.player, ServerChangeType::Postbox);
  transaction.Commit();
  return "sent to " + account.name;
}

std::string MakeAdministrator(Services& _services, Arguments& _arguments) {
  const Account account = TakePlayer(_services, _arguments);
  Accounts::MakeAdministrator(_services, account.player);
  return account.name + " has the console from the next sign-in on";
}

std::string Tidy(Services& _services, Arguments& _arguments) {
  const DateTime before = _services.clock.Now().AddDays(-_arguments.TakeWithin("days", 30, 10000));
  const auto pause = [] { std::this_thread::sleep_for(std::chrono::seconds(2)); };  // the running server reads what it needs anew
  return std::to_string(Accounts::DeleteUnused(_services, before, pause)) +
         " accounts without a cleared trial are gone, last here before " + before.ToString();
}

constexpr OperatorCommand Commands[] = {
    {"--find", "NAME", "numbers of all players of this name", Find},
    {"--ban", "ID DAYS REASON", "the player reads the reason and the date", Ban},
    {"--unban", "ID", "the player may come back at once", Unban},
    {"--mail", "ID TITLE TEXT REWARDS", "a letter; rewards like \"FreeCash,100||Equip,9,1\", or none", Mail},
    {"--maintenance", "MINUTES TEXT", "ends all games until then; 0 minutes opens again", AnnounceMaintenance},
    {"--tidy", "DAYS", "deletes who cleared no trial and was away so long", Tidy},
    {"--admin", "ID", "gives the player's account the console", MakeAdministrator},
};

}

std::span<const OperatorCommand> OperatorCommand::All() { return Commands; }

}
