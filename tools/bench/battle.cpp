#include "balance/index/table_manager.hpp"
#include "base/paths.hpp"
#include "battle/basics/basic_player.hpp"
#include "battle/battle_manager.hpp"
#include "bench.hpp"
#include "core/restart.hpp"
#include "engine/scene/world.hpp"

#include <malloc.h>

namespace {
struct Field {
  World world;
  BattleManager& battle = BattleManager::Instance();
  Share::Define::SVerifyPlayer player;

  Field() {
    TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance"));
    player = BasicPlayer(TeamForce::Force1, {1002, 1003, 1004}, 1000);
  }
  ~Field() { ReleaseManagers(); }
  void Play(int _seconds) {
    for (int i = 0; i < _seconds * 60; i++) battle.UpdateBattle();
  }
  void Begin(ContentsType _type) {
    battle.SetRandomSeed(7);
    battle.SetBattle(_type, player);
  }
  void PlayTrial() {
    Begin(ContentsType::Trial);
    battle.spawn.SpawnInit(ContentsType::Trial, 1);
    Play(90);
  }
};

double Tick() {
  Field field;
  field.Begin(ContentsType::Trial);
  SpawnManager& units = field.battle.spawn;
  units.SpawnUnit_PC(1, TeamForce::Force1);
  for (int32_t i = 0; i < 3; i++) units.SpawnUnit_Companion(1002 + i, i, TeamForce::Force1);
  for (int32_t i = 0; i < 26; i++)
    units.SpawnUnit_Monster(2001 + i % 3, {.grade = 6, .attackMultiplier = 0})->SetPosition(field.battle.random.GetRandomCircle(5, true));
  field.battle.OnBattleStandBy();
  return Microseconds(1, [&] { field.Play(60); }) / 3600;
}
// Fifty units burn, freeze and fall within a second.
double WorstFrame() {
  Field field;
  double worst = 1e300;
  for (int series = 0; series < 5; series++) {
    field.Begin(ContentsType::Trial);
    SpawnManager& units = field.battle.spawn;
    UnitBase* hero = units.SpawnUnit_PC(1, TeamForce::Force1);
    for (int32_t i = 0; i < 3; i++) units.SpawnUnit_Companion(1002 + i, i, TeamForce::Force1);
    for (int32_t i = 0; i < 46; i++) {
      UnitBase* monster = units.SpawnUnit_Monster(2001 + i % 3, {.level = 50});
      monster->SetPosition(field.battle.random.GetRandomCircle(4, true));
      for (const int32_t buff : {1, 3, 12, 16}) monster->Buffs.AddBuff(hero, buff, 5, {});
    }
    field.battle.OnBattleStandBy();
    double slowest = 0;
    for (int i = 0; i < 60; i++) {
      const auto start = std::chrono::steady_clock::now();
      field.battle.UpdateBattle();
      slowest = std::max(slowest, std::chrono::duration<double, std::micro>(std::chrono::steady_clock::now() - start).count());
    }
    worst = std::min(worst, slowest);
  }
  return worst;
}
double Replay() {
  Field field;
  field.PlayTrial();
  const auto record = field.battle.record.GetVerifyPlayData().replayData;
  return Microseconds(1,
                      [&] {
                        field.Begin(ContentsType::Trial);
                        field.battle.SetReplay(record);
                        field.battle.spawn.SpawnInit(ContentsType::Trial, 1);
                        field.Play(90);
                      }) /
         1000;
}
double Growth() {
  Field field;
  size_t before = 0;
  for (int i = 1; i <= 100; i++) {
    field.PlayTrial();
    field.battle.CleanBattle();
    if (i == 10) before = mallinfo2().uordblks;
  }
  return (static_cast<double>(mallinfo2().uordblks) - static_cast<double>(before)) / 1e3;
}
BENCH("battle: a frame with 30 units", "us", 100, 10, Tick);
BENCH("battle: worst frame while 50 units burn and fall", "us", 1000, 0, WorstFrame);
BENCH("battle: replay of 90 seconds", "ms", 300, 50, Replay);
BENCH("battle: memory that 90 battles leave", "kB", 0, 0, Growth);
}
