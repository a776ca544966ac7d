#include "difficulty.hpp"

#include "base/file.hpp"
#include "base/json.hpp"
#include "battle/battle_manager.hpp"
#include "core/time_manager.hpp"
#include "growth/player_growth.hpp"
#include "modes/floor_dungeon.hpp"

#include <cstdio>
#include <sstream>

RECORD(ExpectedPlayer, Record, (int32_t, stage) (std::string, attack) (std::string, health) (GrowthState, account));

namespace {
struct Fought {
  bool isWon = false;
  uint64_t hash = 0;  // of the battle as it ended
  SVerifyPlayData record = {};
};

// One fight from its first frame to its last, by whatever rules its mode has.
class Fight : public Object {
 public:
  Fight(ContentsType _mode, int32_t _number) : m_mode(_mode), m_number(_number) {
    SingletonGame<>::OnCustomFinish.Add(this, &Fight::OnFinish);
    m_battle.OnSetBattle.Add(this, &Fight::OnSetBattle);
  }
  Fought Play(int32_t _seed, const SVerifyReplayData* _record = nullptr) {
    m_isOver = false;
    m_record = _record;
    m_battle.SetRandomSeed(_seed);
    SingletonGame<>::Of(m_mode).SetGame_Custom(m_number);
    while (!m_isOver) m_battle.UpdateBattle();
    return {m_isWon, m_hash, m_battle.record.GetVerifyPlayData()};
  }

 private:
  void OnSetBattle() {
    m_battle.IsFastPVP = m_mode == ContentsType::PlayerVsPlayer;  // nobody waits for its countdown
    if (m_record) m_battle.SetReplay(*m_record);
  }
  void OnFinish(bool _isWon) { m_isOver = true, m_isWon = _isWon, m_hash = m_battle.Hash(); }

  BattleManager& m_battle = BattleManager::Instance();
  const ContentsType m_mode;
  const int32_t m_number;
  const SVerifyReplayData* m_record = nullptr;
  bool m_isOver = false, m_isWon = false;
  uint64_t m_hash = 0;
};

std::vector<ExpectedPlayer> ReadPlayers(const std::string& _file) {
  std::vector<ExpectedPlayer> players;
  std::istringstream lines(ReadFile(_file));
  for (std::string line; std::getline(lines, line);) players.push_back(FromJson<ExpectedPlayer>(line));
  if (players.empty()) throw BadInput("no accounts in " + _file);
  return players;
}

// Trains one stat until the total is what it should be: the rest of the account is only about right.
void Train(GrowthState& _account, StatusType _stat, const BigInteger& _wanted) {
  int32_t& level = _account.playercharacter.statuslv[_stat];
  int32_t low = 0, high = 4000;
  while (low < high) {
    level = (low + high) / 2;
    const Growth::Totals totals(_account, TimeManager::Instance().GetServerNow(), 0);
    const BigInteger total = _stat == StatusType::Attack ? totals.player.FinalAttack() : totals.player.FinalMaxHealth();
    if (total < _wanted) low = level + 1;
    else high = level;
  }
  level = low;
}

void Become(const ExpectedPlayer& _player, int32_t _percent) {
  GrowthState account = _player.account;
  Train(account, StatusType::Attack, *BigInteger::Parse(_player.attack) * _percent / 100);
  Train(account, StatusType::MaxHealthPoint, *BigInteger::Parse(_player.health) * _percent / 100);
  PlayerGrowth::Instance().state = account;
}

class Judge {
 public:
  Judge(int32_t _stage, int32_t _seeds) : m_stage(_stage), m_seeds(_seeds) {}
  bool IsSame() const { return m_isSame; }
  void PrintHash() const {
    std::printf("%d fights, %d of them repeated; together %016llx\n", m_count, m_repeated, static_cast<unsigned long long>(m_hash));
  }

  void Print(ContentsType _mode, int32_t _number, const ExpectedPlayer& _player) {
    if (m_stage && _player.stage != m_stage) return;
    std::printf("%-18s %3d  stage %3d", ToText(_mode).c_str(), _number, _player.stage);
    for (const int32_t percent : {100, 75}) {
      if (BattleManager::Instance().log) std::puts("");  // for the hits that come now
      Become(_player, percent);
      int32_t won = 0, kills = 0;
      double seconds = 0;
      Fight fight(_mode, _number);
      for (int32_t seed = 1; seed <= m_seeds; seed++) {
        const Fought fought = fight.Play(seed);
        won += fought.isWon;
        kills += fought.record.killcount;
        seconds += static_cast<double>(fought.record.playTime);
        m_hash = m_hash * 31 + fought.hash;
        if (++m_count % 10 == 0) Repeat(fight, seed, fought);
      }
      std::printf("   %3d %%: won %d of %d, %5.1f s, %5.1f kills", percent, won, m_seeds, seconds / m_seeds,
                  static_cast<double>(kills) / m_seeds);
    }
    std::printf("\n");
    std::fflush(stdout);
  }

 private:
  void Repeat(Fight& _fight, int32_t _seed, const Fought& _first) {
    const Fought again = _fight.Play(_seed, &_first.record.replayData);
    m_repeated++;
    if (again.isWon == _first.isWon && again.hash == _first.hash) return;
    std::printf("   the record tells of another fight");
    m_isSame = false;
  }

  const int32_t m_stage, m_seeds;
  int32_t m_count = 0, m_repeated = 0;
  uint64_t m_hash = 0;
  bool m_isSame = true;
};
}

bool PrintDifficulty(const std::string& _accounts, const std::string& _mode, int32_t _stage, int32_t _seeds) {
  const std::vector<ExpectedPlayer> players = ReadPlayers(_accounts);
  const auto before = [&](int32_t _reached) -> const ExpectedPlayer& {
    return players[std::min(static_cast<size_t>(std::max(_reached, 1)), players.size()) - 1];
  };
  Judge judge(_stage, _seeds);
  const auto isAsked = [&](ContentsType _type) { return _mode.empty() || _mode == ToText(_type); };
  if (isAsked(ContentsType::Trial))
    for (const ExpectedPlayer& player : players) judge.Print(ContentsType::Trial, player.stage, player);
  std::vector<ContentsType> dungeons = FloorDungeon::All();
  dungeons.push_back(ContentsType::SeasonDungeon);
  for (const ContentsType type : dungeons)
    if (isAsked(type))
      for (const int32_t floor : FloorDungeon::Of(type).Floors()) judge.Print(type, floor, before(5 * floor));
  for (const ContentsType type :
       {ContentsType::GrowDungeon, ContentsType::BossBattle, ContentsType::PlayerVsPlayer})  // a duel with himself
    if (isAsked(type))
      for (int32_t level = 1; level <= 10; level++) judge.Print(type, type == ContentsType::BossBattle ? level : 1, before(10 * level));
  judge.PrintHash();
  return judge.IsSame();
}
