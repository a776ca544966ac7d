#pragma once
#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "battle/basics/basic_player.hpp"
#include "battle/battle_manager.hpp"
#include "core/restart.hpp"
#include "engine/scene/probe.hpp"

#include <unistd.h>

inline void PrintTo(const BigInteger& _value, std::ostream* _out) { *_out << _value.ToString(); }

// A battle with the shipped tables. It goes on frame by frame, as the test calls Play.
class BattleTest : public SceneTest {
 protected:
  BattleTest() {
    Paths::UseFolder(folder);
    TableManager::Initialize(ShippedTables());
  }
  ~BattleTest() override {
    ReleaseManagers();
    std::filesystem::remove_all(folder);
  }
  BattleManager& Battle() { return BattleManager::Instance(); }
  void Play(int _frames) {
    while (_frames-- > 0) Battle().UpdateBattle();
  }
  void PlayUntil(uint32_t _frame, float _speed = 1) {  // as the game does, in steps of the scene
    Battle().SetGameSpeed(_speed);
    while (Battle().FrameCount < _frame) world->RunFrame(world->fixedStep);
  }
  void Begin(ContentsType _type, int32_t _number, const Share::Define::SVerifyPlayer& _player, int32_t _seed = 7) {
    Battle().SetRandomSeed(_seed);
    Battle().SetBattle(_type, _player);
    Battle().spawn.SpawnInit(_type, _number);
  }

  std::filesystem::path folder = std::filesystem::temp_directory_path() / ("battle-" + std::to_string(getpid()));
};
