#pragma once
#include "modes/boss_dungeon.hpp"

// Here the fragments are found that lift stats beyond their limits.
class OverleapDungeonManager : public SingletonGame<OverleapDungeonManager, BossDungeon> {
 public:
  ContentsType Type() const override { return ContentsType::OverleapDungeon; }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(OverleapDungeon_Sweep, _floor, _count); }

 private:
  const Rules& GetRules() const override;
  void SendBegin() override { BeginFloor(OverleapDungeon_Begin); }
  void SendFinish() override;
};
