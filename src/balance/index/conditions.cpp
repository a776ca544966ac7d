/*
 * Merges the goals of many tables into one lookup by key, so a caller needs no knowledge of which
 * table a goal stands in. ConditionIndex walks the Merged tables in their listed order and throws
 * BadInput as soon as a key turns up twice. Condition types are kept in an index of their own.
 */
#include "balance/index/conditions.hpp"

#include "balance/index/index_step.hpp"

namespace {
// A goal can be found by key only if its table is listed here. The tables share the row type
// TableData_OpenCondition, which is what lets one loop and one map serve them.
constexpr auto Merged = {TableData::OpenConditionDialogTable,           TableData::OpenConditionGuideQuestTable,
                         TableData::OpenConditionPlayerGrowthTable,     TableData::OpenConditionDailyQuestTable,
                         TableData::OpenConditionWeeklyQuestTable,      TableData::OpenConditionRepeatQuestTable,
                         TableData::OpenConditonProfileIconTable,       TableData::OpenConditonProfileIllustTable,
                         TableData::OpenConditionCompanionStoryTable,   TableData::OpenConditionMainStoryTable,
                         TableData::OpenConditionStagePass_1Table,      TableData::OpenConditionStagePass_2Table,
                         TableData::OpenConditionEventPassTestTable,    TableData::OpenConditionOpenCongratsDropEvTable,
                         TableData::OpenConditionSurpriseShopTable,     TableData::OpenConditionQEBasicCategoryTable,
                         TableData::OpenConditionQEBasicDetailTable,    TableData::OpenConditionQESimpleDetailTable,
                         TableData::OpenConditionCompanionProfileTable, TableData::OpenConditionContentsUnlockTable,
                         TableData::OpenConditionCompanionPassTable,    TableData::OpenConditionMonsterKillPassTable,
                         TableData::OpenConditionChRoadmapTable,        TableData::OpenConditionChRoadmapClearTable,
                         TableData::OpenConditionPurchaseEventTable,    TableData::OpenConditionShopCategoryTable};

struct ConditionIndex {
  explicit ConditionIndex(TableGroup& _tables) : types(_tables[TableData::OpenConditionTypeTable], &TableData_Openconditiontype::Name) {
    for (const auto& table : Merged)
      for (const TableData_OpenCondition& row : _tables[table])
        if (!byKey.emplace(row.Key, &row).second)
          throw BadInput("two goals have the key " + row.Key + "; the second stands in " + table.file + ".csv");
  }
  RowIndex<TableData_Openconditiontype> types;
  // Points at rows that stay in their tables, so those lists must not be reordered or shortened
  // once this is filled.
  std::unordered_map<std::string, const TableData_OpenCondition*> byKey;
};
const IndexStep<ConditionIndex> index("conditions");
}

namespace TableManager {
const RowList<TableData_Openconditiontype>& Condition::GetOpenConditionTypeList() { return Tables()[TableData::OpenConditionTypeTable]; }
// The column searched is called Name, but it is matched against a ConditionType.
RowPtr<TableData_Openconditiontype> Condition::GetOpenConditionType(ConditionType _eType) { return index->types.Find(_eType); }
// An unknown key gives an empty pointer.
RowPtr<TableData_OpenCondition> Condition::GetOpenCondition(const std::string& _key) {
  const auto found = index->byKey.find(_key);
  return found == index->byKey.end() ? nullptr : found->second;
}
}
