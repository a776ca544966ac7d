#include "modes/equipment_dungeon_manager.hpp"

#include "net/services/analytics_log_manager.hpp"
#include "progress/live_amounts.hpp"

MODE(EquipmentDungeon, EquipmentDungeonManager);
CLEARED_STEP(EquipmentDungeon, [] { return EquipmentDungeonManager::Instance().Number(); });

const TimedMode::Rules& EquipmentDungeonManager::GetRules() const {
  static const Rules rules = RulesOf(LinkType::EquipmentDungeonPopup, "equipmentdungeon");
  return rules;
}

void EquipmentDungeonManager::SendFinish() {
  FinishFloor(EquipDungeon_Finish, &ResEquipDungeonFinish::equipdungeon);
  AnalyticsLogManager::Instance().F_D_EquipmentDungeon(m_currNumber, HasWon());
}
