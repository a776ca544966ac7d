/*
 * Gives access to the tables of the dungeon modes, mostly in the same three forms: the list, a row
 * by id, and the ids alone. DungeonIndex builds one index per table, and the searches and key
 * lists read from it, while the list functions return the table directly. Nothing here filters or
 * sorts, so places in a list follow the table. A few functions at the end walk a list or turn a
 * missing row into -1.
 */
#include "balance/index/dungeons.hpp"

#include "balance/index/index_step.hpp"

namespace {
// Holds one index for each dungeon table. To add a table, give it a field, an initializer in the
// same place as the field, and its functions below.
struct DungeonIndex {
  // The body is empty because the initializers do the work. They stand in the order of the fields,
  // which is the order in which C++ runs them.
  explicit DungeonIndex(TableGroup& _tables)
      : byBossBattle(_tables[TableData::BossBattleTable], &TableData_Bossbattle::ID),
        bySeasonDungeon(_tables[TableData::SeasonDungeonTable], &TableData_Seasondungeon::ID),
        bySeasonDungeonBuff(_tables[TableData::SeasonDungeonBuffTable], &TableData_Seasondungeonbuff::ID),
        bySeasonDungeonBuffLevel(_tables[TableData::SeasonDungeonBuffLevelTable], &TableData_Seasondungeonbufflevel::ID),
        bySeasonDungeonClear(_tables[TableData::SeasonDungeonClearTable], &TableData_Seasondungeonclear::ID),
        byEquipmentDungeon(_tables[TableData::EquipmentDungeonTable], &TableData_Dungeon::ID),
        byGrowDungeon(_tables[TableData::GrowDungeonTable], &TableData_Growdungeon::ID),
        byGrowDungeonLevel(_tables[TableData::GrowDungeonLevelTable], &TableData_Growdungeonlevel::ID),
        byGrowDungeonAchievements(_tables[TableData::GrowDungeonAchievementsTable], &TableData_Growdungeonachievements::ID),
        byRelicDungeon(_tables[TableData::RelicDungeonTable], &TableData_Dungeon::ID),
        byJewelDungeon(_tables[TableData::JewelDungeonTable], &TableData_Dungeon::ID),
        byOverleapDungeon(_tables[TableData::OverleapDungeonTable], &TableData_Overleapdungeon::ID),
        byCompanionDungeon(_tables[TableData::CompanionDungeonTable], &TableData_Companiondungeon::ID),
        byCompanionDungeonReward(_tables[TableData::CompanionDungeonRewardTable], &TableData_Companiondungeonreward::CompanionID) {}

  RowIndex<TableData_Bossbattle> byBossBattle;
  RowIndex<TableData_Seasondungeon> bySeasonDungeon;
  RowIndex<TableData_Seasondungeonbuff> bySeasonDungeonBuff;
  RowIndex<TableData_Seasondungeonbufflevel> bySeasonDungeonBuffLevel;
  RowIndex<TableData_Seasondungeonclear> bySeasonDungeonClear;
  // Equipment, relic and jewel dungeons share the row type TableData_Dungeon. Each has its own
  // index, so the same id can stand for a different dungeon in each mode, and the compiler will
  // not notice if two of these fields are swapped.
  RowIndex<TableData_Dungeon> byEquipmentDungeon;
  RowIndex<TableData_Growdungeon> byGrowDungeon;
  RowIndex<TableData_Growdungeonlevel> byGrowDungeonLevel;
  RowIndex<TableData_Growdungeonachievements> byGrowDungeonAchievements;
  RowIndex<TableData_Dungeon> byRelicDungeon;
  RowIndex<TableData_Dungeon> byJewelDungeon;
  RowIndex<TableData_Overleapdungeon> byOverleapDungeon;
  RowIndex<TableData_Companiondungeon> byCompanionDungeon;
  RowIndex<TableData_Companiondungeonreward> byCompanionDungeonReward;
};
// The functions below reach the finished DungeonIndex through this object.
const IndexStep<DungeonIndex> index("dungeons");
}

namespace TableManager {
const RowList<TableData_Bossbattle>& BossBattle::GetBossBattleList() { return Tables()[TableData::BossBattleTable]; }
// An id that is not in the table is an ordinary case for callers to handle: test the pointer
// before reading the row.
RowPtr<TableData_Bossbattle> BossBattle::FindBossBattleWithID(int32_t _id) { return index->byBossBattle.Find(_id); }

const RowList<TableData_Seasondungeon>& SeasonDungeon::GetSeasonDungeonList() { return Tables()[TableData::SeasonDungeonTable]; }
RowPtr<TableData_Seasondungeon> SeasonDungeon::FindSeasonDungeonWithID(int32_t _id) { return index->bySeasonDungeon.Find(_id); }
// The ids come from the index and are returned by value, so a caller may sort or shorten the
// vector without touching the index.
std::vector<int32_t> SeasonDungeon::GetSeasonDungeonKeyList() { return index->bySeasonDungeon.Keys(); }

const RowList<TableData_Seasondungeonbuff>& SeasonDungeonBuff::GetSeasonDungeonBuffList() {
  return Tables()[TableData::SeasonDungeonBuffTable];
}
RowPtr<TableData_Seasondungeonbuff> SeasonDungeonBuff::FindSeasonDungeonBuffWithID(int32_t _id) {
  return index->bySeasonDungeonBuff.Find(_id);
}
std::vector<int32_t> SeasonDungeonBuff::GetSeasonDungeonBuffKeyList() { return index->bySeasonDungeonBuff.Keys(); }

const RowList<TableData_Seasondungeonbufflevel>& SeasonDungeonBuffLevel::GetSeasonDungeonBuffLevelList() {
  return Tables()[TableData::SeasonDungeonBuffLevelTable];
}
// FindSeasonDungeonBuffLevelNeedCostWithID builds on this search and relies on the pointer being
// empty for an unknown id.
RowPtr<TableData_Seasondungeonbufflevel> SeasonDungeonBuffLevel::FindSeasonDungeonBuffLevelWithID(int32_t _id) {
  return index->bySeasonDungeonBuffLevel.Find(_id);
}

// The order of this list matters beyond display, as GetSeasonDungeonClearTime takes the first row
// that fits.
const RowList<TableData_Seasondungeonclear>& SeasonDungeonClear::GetSeasonDungeonClearList() {
  return Tables()[TableData::SeasonDungeonClearTable];
}
RowPtr<TableData_Seasondungeonclear> SeasonDungeonClear::FindSeasonDungeonClearWithID(int32_t _id) {
  return index->bySeasonDungeonClear.Find(_id);
}

const RowList<TableData_Dungeon>& EquipmentDungeon::GetEquipmentDungeonList() { return Tables()[TableData::EquipmentDungeonTable]; }
// Looks in the equipment dungeons only; an id taken from a relic or jewel row must go to the
// function of its own mode.
RowPtr<TableData_Dungeon> EquipmentDungeon::FindEquipmentDungeonWithID(int32_t _id) { return index->byEquipmentDungeon.Find(_id); }
std::vector<int32_t> EquipmentDungeon::GetEquipmentDungeonKeyList() { return index->byEquipmentDungeon.Keys(); }

const RowList<TableData_Growdungeon>& GrowDungeon::GetGrowDungeonList() { return Tables()[TableData::GrowDungeonTable]; }
RowPtr<TableData_Growdungeon> GrowDungeon::FindGrowDungeonWithID(int32_t _id) { return index->byGrowDungeon.Find(_id); }

const RowList<TableData_Growdungeonlevel>& GrowDungeonLevel::GetGrowDungeonLevelList() {
  return Tables()[TableData::GrowDungeonLevelTable];
}
RowPtr<TableData_Growdungeonlevel> GrowDungeonLevel::FindGrowDungeonLevelWithID(int32_t _id) { return index->byGrowDungeonLevel.Find(_id); }
std::vector<int32_t> GrowDungeonLevel::GetGrowDungeonLevelKeyList() { return index->byGrowDungeonLevel.Keys(); }

const RowList<TableData_Growdungeonachievements>& GrowDungeonAchievements::GetGrowDungeonAchievementsList() {
  return Tables()[TableData::GrowDungeonAchievementsTable];
}
RowPtr<TableData_Growdungeonachievements> GrowDungeonAchievements::FindGrowDungeonAchievementsWithID(int32_t _id) {
  return index->byGrowDungeonAchievements.Find(_id);
}
std::vector<int32_t> GrowDungeonAchievements::GetGrowDungeonAchievementsKeyList() { return index->byGrowDungeonAchievements.Keys(); }

const RowList<TableData_Dungeon>& RelicDungeon::GetRelicDungeonList() { return Tables()[TableData::RelicDungeonTable]; }
RowPtr<TableData_Dungeon> RelicDungeon::FindRelicDungeonWithID(int32_t _id) { return index->byRelicDungeon.Find(_id); }
std::vector<int32_t> RelicDungeon::GetRelicDungeonKeyList() { return index->byRelicDungeon.Keys(); }

const RowList<TableData_Dungeon>& JewelDungeon::GetJewelDungeonList() { return Tables()[TableData::JewelDungeonTable]; }
RowPtr<TableData_Dungeon> JewelDungeon::FindJewelDungeonWithID(int32_t _id) { return index->byJewelDungeon.Find(_id); }
std::vector<int32_t> JewelDungeon::GetJewelDungeonKeyList() { return index->byJewelDungeon.Keys(); }

const RowList<TableData_Overleapdungeon>& OverleapDungeon::GetOverleapDungeonList() { return Tables()[TableData::OverleapDungeonTable]; }
RowPtr<TableData_Overleapdungeon> OverleapDungeon::FindOverleapDungeonWithID(int32_t _id) { return index->byOverleapDungeon.Find(_id); }
std::vector<int32_t> OverleapDungeon::GetOverleapDungeonKeyList() { return index->byOverleapDungeon.Keys(); }

const RowList<TableData_Companiondungeon>& CompanionDungeon::GetCompanionDungeonList() {
  return Tables()[TableData::CompanionDungeonTable];
}
RowPtr<TableData_Companiondungeon> CompanionDungeon::FindCompanionDungeonWithID(int32_t _id) { return index->byCompanionDungeon.Find(_id); }
std::vector<int32_t> CompanionDungeon::GetCompanionDungeonKeyList() { return index->byCompanionDungeon.Keys(); }

// Returns the reward rows, although it shares its name with the function for the dungeons
// themselves. The namespace and the row type tell them apart.
const RowList<TableData_Companiondungeonreward>& CompanionDungeonReward::GetCompanionDungeonList() {
  return Tables()[TableData::CompanionDungeonRewardTable];
}
// The id is that of a companion, not of a dungeon or of a reward row.
RowPtr<TableData_Companiondungeonreward> CompanionDungeonReward::FindCompanionDungeonRewardWithID(int32_t _id) {
  return index->byCompanionDungeonReward.Find(_id);
}
// These keys are companion ids too, and fit FindCompanionDungeonRewardWithID.
std::vector<int32_t> CompanionDungeonReward::GetCompanionDungeonRewardKeyList() { return index->byCompanionDungeonReward.Keys(); }

// Despite its name, the argument is an ID to look for, and the result is the place. With the ids
// 101, 102 and 103 in the table, 102 gives 1. The place counts from zero and fits the list from
// GetBossBattleList.
int32_t BossBattle::GetBossBattleListIndexOf(int32_t _findIndex) {
  const RowList<TableData_Bossbattle>& rows = GetBossBattleList();
  // Walks the list instead of asking the index, since the index leads to a row and what is wanted
  // here is its position.
  for (size_t place = 0; place < rows.size(); place++)
    if (rows[place].ID == _findIndex) return static_cast<int32_t>(place);
  return -1;
}
// Saves the caller the test for a missing row. A result of -1 means that there is no such level
// and must not be charged as a price.
int32_t SeasonDungeonBuffLevel::FindSeasonDungeonBuffLevelNeedCostWithID(int32_t _id) {
  const RowPtr<TableData_Seasondungeonbufflevel> row = FindSeasonDungeonBuffLevelWithID(_id);
  return row ? row->NeedCost : -1;
}
// Picks the first row whose limit is not below the time. With limits of 30, 60 and 90 in that
// order, a time of 45 gives the row of 60, and exactly 60 gives it too. The rows must run from the
// shortest limit to the longest, or a looser row would be met before a tighter one.
RowPtr<TableData_Seasondungeonclear> SeasonDungeonClear::GetSeasonDungeonClearTime(float _clearTime) {
  for (const TableData_Seasondungeonclear& row : GetSeasonDungeonClearList())
    if (row.ClearTime >= _clearTime) return &row;
  // The time was longer than every limit in the table, or the table is empty.
  return {};
}
}
