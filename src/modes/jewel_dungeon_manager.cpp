#include "modes/floor_dungeon.hpp"

// Crowds in the mines of jewels.
class JewelDungeonManager : public SingletonGame<JewelDungeonManager, FloorDungeon> {
  ContentsType Type() const override { return ContentsType::JewelDungeon; }
  void SendBegin() override { BeginFloor(JewelDungeon_Begin); }
  void SendFinish() override { FinishFloor(JewelDungeon_Finish, &ResJewelDungeonFinish::Jeweldungeon); }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(JewelDungeon_Sweep, _floor, _count); }
};
MODE(JewelDungeon, JewelDungeonManager);
