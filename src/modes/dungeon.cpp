#include "modes/dungeon.hpp"

#include "core/progress.hpp"
#include "core/screens.hpp"

void Dungeon::OnSwept(const std::vector<WealthValue>& _rewards, int32_t _count) {
  Screens::Get().ShowRewards(_rewards);
  Progress::Get().Count(ConditionType::DungeonClear, _count, {ToText(Type())});
  Progress::Get().Count(ConditionType::DungeonPlayAnyone, _count);
  Progress::Get().Count(ConditionType::DungeonPlay, _count, {ToText(Type())});
}
