#include "modes/relic_dungeon_manager.hpp"

#include "progress/live_amounts.hpp"

MODE(RelicDungeon, RelicDungeonManager);
CLEARED_STEP(RelicDungeon, [] { return RelicDungeonManager::Instance().Number(); });

const TimedMode::Rules& RelicDungeonManager::GetRules() const {
  static const Rules rules = RulesOf(LinkType::RelicDungeonPopup, "relicdungeon");
  return rules;
}

bool RelicDungeonManager::IsClear() const { return BattleManager::Instance().spawn.IsSpawnMonsterAllRemoved() && TimedMode::IsClear(); }
bool RelicDungeonManager::IsTimeRunning() const {
  return !BattleManager::Instance().spawn.IsSpawnMonsterAllDead() || !TimedMode::IsClear();
}
