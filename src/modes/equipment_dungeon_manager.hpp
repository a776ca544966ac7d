#pragma once
#include "modes/floor_dungeon.hpp"

// Crowds that carry what gear is made of.
class EquipmentDungeonManager : public SingletonGame<EquipmentDungeonManager, FloorDungeon> {
 public:
  ContentsType Type() const override { return ContentsType::EquipmentDungeon; }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(EquipDungeon_Sweep, _floor, _count); }

 private:
  const Rules& GetRules() const override;
  void SendBegin() override { BeginFloor(EquipDungeon_Begin); }
  void SendFinish() override;
};
