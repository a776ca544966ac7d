#include "balance/index/table_manager.hpp"
#include "base/json.hpp"
#include "base/paths.hpp"
#include "bench.hpp"
#include "late_account.hpp"
#include "server_process.hpp"

#include <poll.h>
#include <sqlite3.h>

#include <climits>
#include <functional>
#include <stdexcept>

// What ten thousand late players cost a server, in its own processor time. They send as fast as it answers, so a calm crowd
// costs a little more.
namespace {

using namespace std::chrono_literals;
using Clock = std::chrono::steady_clock;

constexpr int Players = 10000;
constexpr size_t Lines = 256;
constexpr int Once = Players - 2 * int(Lines);  // so many requests, and nobody has sent a second one
constexpr double WarmUp = 5, Counted = 3;       // seconds

class Database {
 public:
  explicit Database(const std::string& _file) { Check(sqlite3_open(_file.c_str(), &m_database)); }
  ~Database() { sqlite3_close(m_database); }
  Database(const Database&) = delete;
  Database& operator=(const Database&) = delete;
  void Run(const std::string& _sql, const std::string& _value = {}) {
    sqlite3_stmt* statement = nullptr;
    Check(sqlite3_prepare_v2(m_database, _sql.c_str(), -1, &statement, nullptr));
    if (sqlite3_bind_parameter_count(statement) > 0) sqlite3_bind_text(statement, 1, _value.data(), int(_value.size()), SQLITE_TRANSIENT);
    while (sqlite3_step(statement) == SQLITE_ROW) {}
    Check(sqlite3_finalize(statement));
  }

 private:
  void Check(int _code) const {
    if (_code != SQLITE_OK) throw std::runtime_error(sqlite3_errmsg(m_database));
  }
  sqlite3* m_database = nullptr;
};

// Writes a late account over the first player, then copies him: each has a level and places of his own.
void Populate(const std::filesystem::path& _file) {
  if (!TableManager::IsInitialized()) TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance"));
  Database database(_file);
  database.Run("begin");
  const GrowthState late = LateAccount(), fresh;
  for (const FieldInfo& field : TypeOf<GrowthState>().fields) {
    const std::string data = WriteJson(field.type(), field.In(&late));
    if (data == WriteJson(field.type(), field.In(&fresh))) continue;
    database.Run("insert or replace into states values(1001, '" + std::string(field.name) + "', 0, ?)", data);
  }
  for (const ContentsType board : {ContentsType::BossBattle, ContentsType::PlayerVsPlayer})
    database.Run("insert or replace into scores select " + std::to_string(static_cast<int>(board)) +
                 ", 1, 1001, 4, '1000', since, 0 from scores where player = 1001 limit 1");
  const std::string others =
      "with recursive others(n) as (select 1 union all select n + 1 from others where n < " + std::to_string(Players - 1) + ") ";
  database.Run(others + "insert into accounts(identity, language, lastarea) select 'player' || n, 'EN', 1 from others");
  database.Run(others + "insert into players(account, area) select id, 1 from accounts where id > 1");
  database.Run(others +
               "insert into states select 1001 + n, part, version, case part"
               " when 'session' then replace(data, '1001-', (1001 + n) || '-')"
               " when 'player' then json_set(data, '$.playerid', 1001 + n)"
               " when 'playercharacter' then json_set(data, '$.lv', 300 + n % 200)"
               " else data end from others join states on player = 1001");
  database.Run(
      others +
      "insert into scores select board, area, 1001 + n, length(value + n), value + n, since, 0 from others join scores on player = 1001");
  database.Run("commit");
}

class Crowd {
 public:
  explicit Crowd(const char* _clock = "2026-12-23T18:00:00") : m_server("{}", {"--clock", _clock}) {
    Game first{m_server.Connect(), "first"};
    first.SignIn();
    first.Send("Account/First", "token=" + first.token);
    first.Receive();
    first.Send("Player/SetPower", "hunt=0&token=" + first.token);
    first.Receive();
    m_server.End();
    Populate(m_server.Folder() / "players.db");
    m_server.Start();
    for (size_t i = 0; i < Lines; i++) m_lines.push_back({m_server.Connect(), POLLIN, 0});
    for (int i = 0; i < Players; i++)
      m_players.push_back({m_lines[static_cast<size_t>(i) % Lines].fd, "crowd", std::to_string(1001 + i) + first.token.substr(4)});
    Ask(m_players[0], "Gate/Init", "");  // the first request reads all boards
  }

  using Sender = std::function<void(Game&, int)>;  // the player and how often he has sent
  // Milliseconds of the server for one request. All players send in turns, each line one after the other.
  double Measure(double _warmUp, double _counted, const Sender& _send, int _most = INT_MAX) {
    std::vector<size_t> turns(Lines);  // of each line
    const auto send = [&](size_t _line) {
      const size_t turn = turns[_line]++, players = (Players - _line + Lines - 1) / Lines;
      m_current[_line] = &m_players[_line + turn % players * Lines];
      _send(*m_current[_line], static_cast<int>(turn / players));
    };
    m_current.resize(Lines);
    for (size_t line = 0; line < Lines; line++) send(line);
    Work(_warmUp, send);
    const double before = m_server.ProcessorSeconds();
    const int answers = Work(_counted, send, _most);
    const double cost = (m_server.ProcessorSeconds() - before) * 1000 / answers;
    for (const Game* player : m_current) Take(*player);
    return cost;
  }

  // Milliseconds until an answer, while the clock moves on by so many seconds.
  double LongestWait(int _seconds) {
    double longest = 0;
    for (int second = 1; second <= _seconds; second++)
      for (const auto start = Clock::now(); Clock::now() - start < 1s;) {
        m_players[0].clock = second;
        const auto asked = Clock::now();
        Ask(m_players[0], "Gate/Init", "");
        longest = std::max(longest, std::chrono::duration<double, std::milli>(Clock::now() - asked).count());
      }
    return longest;
  }

  static void Take(const Game& _player) {
    const std::string answer = _player.Receive();
    if (answer.find("\"result\":0") == answer.npos) throw std::runtime_error("refused: " + answer.substr(0, 400));
  }

 private:
  static void Ask(Game& _player, const std::string& _path, const std::string& _form) {
    _player.Send(_path, _form);
    _player.Receive();
  }
  int Work(double _seconds, const std::function<void(size_t)>& _send, int _most = INT_MAX) {
    int answers = 0;
    const auto start = Clock::now();
    while (answers < _most && std::chrono::duration<double>(Clock::now() - start).count() < _seconds) {
      poll(m_lines.data(), m_lines.size(), 100);
      for (size_t line = 0; line < Lines; line++) {
        if (!(m_lines[line].revents & POLLIN)) continue;
        Take(*m_current[line]);
        _send(line);
        answers++;
      }
    }
    return answers;
  }

  ServerProcess m_server;
  std::vector<pollfd> m_lines;
  std::vector<Game> m_players;
  std::vector<Game*> m_current;  // whose request is under way, by line
};

// Every 30 s a game reports its kills, some 60 of them, and asks for its place.
double IdleGames() {
  const double cost = Crowd().Measure(WarmUp, Counted, [](Game& _player, int _turn) {
    _player.clock = 30 * (_turn / 2);
    const std::string form = "hunt=" + std::to_string(60 * (_turn / 2)) + "&token=" + _player.token;
    _player.Send(_turn % 2 == 0 ? "Account/Sync" : "Player/SetPower", form);
  });
  return 30'000 / (2 * cost);
}
double FirstLoad() {
  return Crowd().Measure(
      0, Counted, [](Game& _player, int) { _player.Send("Account/First", "token=" + _player.token); }, Once);
}
double MadeUpPlayer() {
  return Crowd().Measure(1, 1, [](Game& _player, int _turn) {
    _player.Send("Player/Profile", "type=Stage&playerid=" + std::to_string(2000000001 + _turn % 400) + "&token=" + _player.token);
  });
}
double NewDay() {
  const auto ask = [](Game& _player, int) {
    _player.clock = 360;
    _player.Send("Player/UpdateAttend", "hunt=0&time=12%2F24%2F2026%2000%3A01%3A00&token=" + _player.token);
  };
  return Crowd("2026-12-23T23:55:00").Measure(0, Counted, ask, Once);
}
// The longest that anybody waits while places are noted and letters begin to go out.
double WeeksEnd() { return Crowd("2026-12-27T23:09:55").LongestWait(10); }
BENCH("crowd: idle games that one core carries", "", 20000, 50000, IdleGames);
BENCH("crowd: first load", "ms", 2, 0.5, FirstLoad);
BENCH("crowd: a new day, for each player", "ms", 2, 0.5, NewDay);
BENCH("crowd: a look at a made-up player", "ms", 5, 1, MadeUpPlayer);
BENCH("crowd: others wait while a week ends", "ms", 250, 50, WeeksEnd);

}
