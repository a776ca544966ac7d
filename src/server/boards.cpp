#include "server/boards.hpp"

#include "server/made_up_players.hpp"

namespace Server::Boards {

namespace {

constexpr int64_t ClearsThatCount = 5;  // of each trial: the first ones

struct Row {
  int64_t player;
  BigInteger value;
};

TrialPowers PowersOf(Services& _services, int32_t _area) {
  std::map<int32_t, std::vector<BigInteger>> all;
  auto rows = _services.database.Query("select trial, power from clears where area = ?", _area);
  while (rows.Next()) all[static_cast<int32_t>(rows.Number(0))].push_back(*BigInteger::Parse(rows.Text(1)));
  TrialPowers powers;
  for (auto& [trial, values] : all) {  // the middle one: a single cheater must not move it
    std::ranges::sort(values);
    powers[trial] = values[(values.size() - 1) / 2];
  }
  return powers;
}

MadeUpPlayers MadeUp(Services& _services, const Area& _area) {
  return MadeUpPlayers(_area, _services.clock.Now(), PowersOf(_services, _area.number));
}

BigInteger ValueOf(const MadeUpPlayers& _players, int32_t _number, ContentsType _board) {
  if (_board == ContentsType::Trial) return _players.TrialOf(_number);
  return _board == ContentsType::TotalPower ? _players.PowerOf(_number) : 0;
}

// Trials are shown by the number of their stage, which must not be cut.
SChunkBigint Points(ContentsType _board, const BigInteger& _value) {
  if (_board != ContentsType::Trial) return SChunkBigint(_value);
  SChunkBigint points;
  points.value = _value.ToInt32();
  return points;
}

}

void Prepare(Database& _database) {
  _database.Run(
      "create table if not exists scores(board integer, area integer, player integer, digits integer, value text, since text,"
      " primary key(board, player)) without rowid");
  _database.Run("create index if not exists places on scores(board, area, digits desc, value desc, since)");
  _database.Run("create table if not exists clears(id integer primary key, area integer, trial integer, power text)");
}

void Enter(Services& _services, const SPlayer& _player, ContentsType _board, const BigInteger& _value) {
  if (_value <= 0) return;
  const std::string value = _value.ToString();
  const int64_t board = static_cast<int64_t>(_board), digits = static_cast<int64_t>(value.size());
  auto known = _services.database.Query("select value from scores where board = ? and player = ?", board, _player.playerid);
  if (known.Next() && known.Text(0) == value) return;
  _services.database.Run("insert or replace into scores values(?, ?, ?, ?, ?, ?)", board, _player.area, _player.playerid, digits, value,
                         _services.clock.Now().ToJsonText());
}

void NoteClear(Services& _services, int32_t _area, int32_t _trial, const BigInteger& _power) {
  _services.database.Run(
      "insert into clears(area, trial, power) select ?, ?, ? where (select count(*) from clears where area = ? and trial = ?) < ?", _area,
      _trial, _power.ToString(), _area, _trial, ClearsThatCount);
}

std::optional<SRankMini> PlaceOf(Services& _services, const SPlayer& _player, ContentsType _board) {
  const int64_t board = static_cast<int64_t>(_board);
  auto own = _services.database.Query("select digits, value, since from scores where board = ? and player = ?", board, _player.playerid);
  const Area* area = _services.settings.FindArea(_player.area);
  if (!own.Next() || !area) return std::nullopt;
  const BigInteger value = *BigInteger::Parse(own.Text(1));
  auto better = _services.database.Query(
      "select count(*) from scores join players on players.id = player join accounts on accounts.id = account where board = ?1 and"
      " scores.area = ?2 and bannedto < ?3 and ((digits, value) > (?4, ?5) or (digits, value) = (?4, ?5) and (since, player) < (?6, ?7))",
      board, _player.area, _services.clock.Now().ToJsonText(), own.Number(0), own.Text(1), own.Text(2), _player.playerid);
  better.Next();
  int32_t place = 1 + static_cast<int32_t>(better.Number(0));
  const MadeUpPlayers madeUp = MadeUp(_services, *area);
  for (int32_t number = 0; number < MadeUpPlayers::Count; number++) place += ValueOf(madeUp, number, _board) > value;
  SRankMini rank;
  rank.rankpoint = Points(_board, value);
  rank.rankposition = place;
  rank.archive = _services.clock.Now();
  return rank;
}

List<SRank> Best(Services& _services, int32_t _area, ContentsType _board, int32_t _count) {
  std::vector<Row> rows;
  auto real = _services.database.Query(
      "select player, value from scores join players on players.id = player join accounts on accounts.id = account where board = ? and"
      " scores.area = ? and bannedto < ? order by digits desc, value desc, since, player limit ?",
      static_cast<int64_t>(_board), _area, _services.clock.Now().ToJsonText(), _count);
  while (real.Next()) rows.push_back({real.Number(0), *BigInteger::Parse(real.Text(1))});

  List<SRank> ranks;
  ranks.clear();
  const Area* area = _services.settings.FindArea(_area);
  if (!area) return ranks;
  const MadeUpPlayers madeUp = MadeUp(_services, *area);
  for (int32_t number = 0; number < MadeUpPlayers::Count; number++)
    if (const BigInteger value = ValueOf(madeUp, number, _board); value > 0) rows.push_back({MadeUpPlayers::FirstId + number, value});
  std::ranges::stable_sort(rows, std::greater(), &Row::value);
  if (rows.size() > static_cast<size_t>(_count)) rows.resize(static_cast<size_t>(_count));
  for (const Row& row : rows) {
    SRank& rank = ranks.Edit().emplace_back();
    if (row.player < MadeUpPlayers::FirstId) rank.player = _services.players.Look(row.player).player;
    else rank.player = madeUp.Describe(static_cast<int32_t>(row.player - MadeUpPlayers::FirstId));
    rank.rankpoint = Points(_board, row.value);
    rank.rankposition = static_cast<int32_t>(ranks.size());
    rank.archive = _services.clock.Now();
  }
  return ranks;
}

}
