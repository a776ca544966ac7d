#include "modes/floor_dungeon.hpp"

// A boss guards the relics of each floor. Whoever fells him in time has won, though he still takes a moment to fall.
class RelicDungeonManager : public SingletonGame<RelicDungeonManager, FloorDungeon> {
  ContentsType Type() const override { return ContentsType::RelicDungeon; }
  void SendBegin() override { BeginFloor(RelicDungeon_Begin); }
  void SendFinish() override { FinishFloor(RelicDungeon_Finish, &ResRelicDungeonFinish::Relicdungeon); }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(RelicDungeon_Sweep, _floor, _count); }
  bool IsClear() const override { return BattleManager::Instance().spawn.IsSpawnMonsterAllRemoved() && TimedMode::IsClear(); }
  bool IsTimeRunning() const override { return !BattleManager::Instance().spawn.IsSpawnMonsterAllDead() || !TimedMode::IsClear(); }
};
MODE(RelicDungeon, RelicDungeonManager);
