#include "modes/overleap_dungeon_manager.hpp"

#include "net/services/analytics_log_manager.hpp"
#include "progress/live_amounts.hpp"

MODE(OverleapDungeon, OverleapDungeonManager);
CLEARED_STEP(OverleapDungeon, [] { return OverleapDungeonManager::Instance().Number(); });

const TimedMode::Rules& OverleapDungeonManager::GetRules() const {
  static const Rules rules = RulesOf(LinkType::OverleapDungeonPopup, "overleapdungeon");
  return rules;
}

void OverleapDungeonManager::SendFinish() {
  FinishFloor(OverleapDungeon_Finish, &ResOverleapDungeonFinish::overleapdungeon);
  AnalyticsLogManager::Instance().F_D_OverleapDungeon(m_currNumber, HasWon());
}
