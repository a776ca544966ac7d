#include "modes/floor_dungeon.hpp"

#include "core/progress.hpp"
#include "core/screens.hpp"

void FloorDungeon::SetGameInit() {
  m_clearMonsterDeadCount = static_cast<int32_t>(Setting("KillCount"));
  TimedMode::SetGameInit();
}

void FloorDungeon::OnSwept(const SProperty& _gain, int32_t _count) {
  Helper_Rewards::ImportReward(_gain);
  Screens::Get().ShowRewards({_gain.commons.begin(), _gain.commons.end()});
  Progress::Get().Count(ConditionType::DungeonClear, _count, {ToText(Type())});
  Progress::Get().Count(ConditionType::DungeonPlayAnyone, _count);
  Progress::Get().Count(ConditionType::DungeonPlay, _count, {ToText(Type())});
}
