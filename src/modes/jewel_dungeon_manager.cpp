#include "modes/jewel_dungeon_manager.hpp"

#include "progress/live_amounts.hpp"

MODE(JewelDungeon, JewelDungeonManager);
CLEARED_STEP(JewelDungeon, [] { return JewelDungeonManager::Instance().Number(); });

const TimedMode::Rules& JewelDungeonManager::GetRules() const {
  static const Rules rules = RulesOf(LinkType::JewelDungeonPopup, "jeweldungeon");
  return rules;
}
