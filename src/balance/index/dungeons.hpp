/*
 * Declares the same small set of functions for the dungeon modes, one namespace for each table.
 * Lists are references to the table, single rows come as a RowPtr that is empty for an unknown id,
 * and key lists are vectors that belong to the caller. The namespaces matter, since several modes
 * use the same row type and the compiler cannot tell their ids apart.
 */
#pragma once
#include "balance/dungeon_tables.hpp"
#include "balance/index/row_index.hpp"

// Each mode has its rows in the order of the file, by id, and the ids alone.
namespace TableManager::BossBattle {
const RowList<TableData_Bossbattle>& GetBossBattleList();
RowPtr<TableData_Bossbattle> FindBossBattleWithID(int32_t _id);
// Takes the ID of a boss battle, not a place. Check for -1 before using the result as an index.
int32_t GetBossBattleListIndexOf(int32_t _findIndex);  // its place in the list, -1 for none
}
namespace TableManager::SeasonDungeon {
const RowList<TableData_Seasondungeon>& GetSeasonDungeonList();
RowPtr<TableData_Seasondungeon> FindSeasonDungeonWithID(int32_t _id);
std::vector<int32_t> GetSeasonDungeonKeyList();
}
namespace TableManager::SeasonDungeonBuff {
const RowList<TableData_Seasondungeonbuff>& GetSeasonDungeonBuffList();
RowPtr<TableData_Seasondungeonbuff> FindSeasonDungeonBuffWithID(int32_t _id);
std::vector<int32_t> GetSeasonDungeonBuffKeyList();
}
namespace TableManager::SeasonDungeonBuffLevel {
const RowList<TableData_Seasondungeonbufflevel>& GetSeasonDungeonBuffLevelList();
RowPtr<TableData_Seasondungeonbufflevel> FindSeasonDungeonBuffLevelWithID(int32_t _id);
// Test for -1 before doing sums with the cost.
int32_t FindSeasonDungeonBuffLevelNeedCostWithID(int32_t _id);  // -1 behind the last level
}
namespace TableManager::SeasonDungeonClear {
const RowList<TableData_Seasondungeonclear>& GetSeasonDungeonClearList();
RowPtr<TableData_Seasondungeonclear> FindSeasonDungeonClearWithID(int32_t _id);
// A time equal to the limit still counts. The result is empty when the time exceeds every limit,
// and it depends on the rows standing from shortest to longest.
RowPtr<TableData_Seasondungeonclear> GetSeasonDungeonClearTime(float _clearTime);  // the best rank that this time earns
}
namespace TableManager::EquipmentDungeon {
// Rows of the same type as those of the relic and jewel dungeons, but from a table of their own.
const RowList<TableData_Dungeon>& GetEquipmentDungeonList();
RowPtr<TableData_Dungeon> FindEquipmentDungeonWithID(int32_t _id);
std::vector<int32_t> GetEquipmentDungeonKeyList();
}
namespace TableManager::GrowDungeon {
constexpr int32_t KillWorth = 10;  // each kill pays like so many on the player's best stage
const RowList<TableData_Growdungeon>& GetGrowDungeonList();
RowPtr<TableData_Growdungeon> FindGrowDungeonWithID(int32_t _id);
}
namespace TableManager::GrowDungeonLevel {
const RowList<TableData_Growdungeonlevel>& GetGrowDungeonLevelList();
RowPtr<TableData_Growdungeonlevel> FindGrowDungeonLevelWithID(int32_t _id);
std::vector<int32_t> GetGrowDungeonLevelKeyList();
}
namespace TableManager::GrowDungeonAchievements {
const RowList<TableData_Growdungeonachievements>& GetGrowDungeonAchievementsList();
RowPtr<TableData_Growdungeonachievements> FindGrowDungeonAchievementsWithID(int32_t _id);
std::vector<int32_t> GetGrowDungeonAchievementsKeyList();
}
namespace TableManager::RelicDungeon {
const RowList<TableData_Dungeon>& GetRelicDungeonList();
RowPtr<TableData_Dungeon> FindRelicDungeonWithID(int32_t _id);
std::vector<int32_t> GetRelicDungeonKeyList();
}
namespace TableManager::JewelDungeon {
const RowList<TableData_Dungeon>& GetJewelDungeonList();
RowPtr<TableData_Dungeon> FindJewelDungeonWithID(int32_t _id);
std::vector<int32_t> GetJewelDungeonKeyList();
}
namespace TableManager::OverleapDungeon {
const RowList<TableData_Overleapdungeon>& GetOverleapDungeonList();
RowPtr<TableData_Overleapdungeon> FindOverleapDungeonWithID(int32_t _id);
std::vector<int32_t> GetOverleapDungeonKeyList();
}
namespace TableManager::CompanionDungeon {
const RowList<TableData_Companiondungeon>& GetCompanionDungeonList();
RowPtr<TableData_Companiondungeon> FindCompanionDungeonWithID(int32_t _id);
std::vector<int32_t> GetCompanionDungeonKeyList();
}
namespace TableManager::CompanionDungeonReward {
// The reward rows, not the dungeons; CompanionDungeon has a function of the same name for those.
const RowList<TableData_Companiondungeonreward>& GetCompanionDungeonList();
RowPtr<TableData_Companiondungeonreward> FindCompanionDungeonRewardWithID(int32_t _id);  // of the companion
// Companion ids, as the rewards are keyed by companion.
std::vector<int32_t> GetCompanionDungeonRewardKeyList();
}
