#include "modes/floor_dungeon.hpp"
#include "net/services/analytics_log_manager.hpp"

// Crowds that carry what gear is made of.
class EquipmentDungeonManager : public SingletonGame<EquipmentDungeonManager, FloorDungeon> {
  ContentsType Type() const override { return ContentsType::EquipmentDungeon; }
  void SendBegin() override { BeginFloor(EquipDungeon_Begin); }
  void SendFinish() override {
    FinishFloor(EquipDungeon_Finish, &ResEquipDungeonFinish::equipdungeon);
    AnalyticsLogManager::Instance().F_D_EquipmentDungeon(m_currNumber, HasWon());
  }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(EquipDungeon_Sweep, _floor, _count); }
};
MODE(EquipmentDungeon, EquipmentDungeonManager);
