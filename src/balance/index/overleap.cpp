#include "balance/index/overleap.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"
#include "base/biginteger_manager.hpp"

namespace {
struct OverleapIndex {
  explicit OverleapIndex(TableGroup& _tables)
      : byLevel(_tables[TableData::OverleapBasicTable], &TableData_Overleapbasic::OverleapLevel),
        settings(_tables[TableData::OverleapSettingTable], AnySettings::Strict),
        options(_tables[TableData::AwakenPowerOptionTable], &TableData_Awakenpoweroption::ID),
        optionsByGrade(_tables[TableData::AwakenPowerOptionTable], &TableData_Awakenpoweroption::Grade) {
    for (const TableData_Overleapbasic& row : _tables[TableData::OverleapBasicTable]) {
      const TableData_Overleapbasic*& highest = byOpenPlaces[row.AwakenPowerOpen];
      if (!highest || highest->OverleapLevel < row.OverleapLevel) highest = &row;
    }
    auto& enchantRows = _tables[TableData::EnchantStatusTable];
    auto& statRows = _tables[TableData::OverleapStatusTable];
    enchantRows.SortBy(&TableData_Enchantstatus::Index);
    statRows.SortBy(&TableData_Overleapstatus::Index);
    enchants = RowIndex<TableData_Enchantstatus>(enchantRows, &TableData_Enchantstatus::StatusType);
    stats = RowIndex<TableData_Overleapstatus>(statRows, &TableData_Overleapstatus::StatusType);
    for (const TableData_Awakenpoweroption& row : _tables[TableData::AwakenPowerOptionTable]) {
      weights[row.Grade] += row.PickRatio;
      totalWeight += row.PickRatio;
    }
    const int32_t levels = settings.Int(OverleapSettingType::OverleapMaxLevel);
    for (int32_t level = 0; level < levels; level++) {
      for (const TableData_Enchantstatus& row : enchantRows)
        if (row.OverleapLevel <= level) enchantsByLevel.Add(level, row);
      for (const TableData_Overleapstatus& row : statRows)
        if (row.OverleapLevel <= level) statsByLevel.Add(level, row);
    }
  }

  RowIndex<TableData_Overleapbasic> byLevel;
  std::unordered_map<int32_t, const TableData_Overleapbasic*> byOpenPlaces;
  Settings<OverleapSettingType> settings;
  RowIndex<TableData_Enchantstatus> enchants;
  RowIndex<TableData_Overleapstatus> stats;
  RowGroups<TableData_Enchantstatus> enchantsByLevel;
  RowGroups<TableData_Overleapstatus> statsByLevel;
  RowIndex<TableData_Awakenpoweroption> options;
  RowGroups<TableData_Awakenpoweroption> optionsByGrade;
  std::unordered_map<GeneralGradeType, int32_t> weights;
  int32_t totalWeight = 0;
};
const IndexStep<OverleapIndex> index("overleap");
}

namespace TableManager {
const RowList<TableData_Overleapbasic>& Overleap::GetOverleapBasicList() { return Tables()[TableData::OverleapBasicTable]; }
RowPtr<TableData_Overleapbasic> Overleap::GetOverleapBasicWithLevel(int32_t _overleapLevel) { return index->byLevel.Find(_overleapLevel); }
RowPtr<TableData_Overleapbasic> Overleap::GetOverleapBasicWithAwakenOpen(int32_t _awaken) {
  return FindOrNone(index->byOpenPlaces, _awaken);
}
const RowList<TableData_Overleapstatus>& Overleap::GetOverleapStatusList() { return Tables()[TableData::OverleapStatusTable]; }
RowPtr<TableData_Overleapstatus> Overleap::GetOverleapStatusWithStatusType(StatusType _statusType) {
  return index->stats.Find(_statusType);
}
const RowList<TableData_Overleapstatus>& Overleap::GetOverleapStatusListWithLevel(int32_t _overleapLevel) {
  return index->statsByLevel.Find(_overleapLevel);
}
const RowList<TableData_Enchantstatus>& Overleap::GetEnchantStatusList() { return Tables()[TableData::EnchantStatusTable]; }
const RowList<TableData_Enchantstatus>& Overleap::GetEnchantStatusListWithLevel(int32_t _overleapLevel) {
  return index->enchantsByLevel.Find(_overleapLevel);
}
RowPtr<TableData_Enchantstatus> Overleap::GetEnchantStatusWithStatusType(StatusType _statusType) {
  return index->enchants.Find(_statusType);
}

const RowList<TableData_Awakenpoweroption>& Overleap::GetAwakenPowerOptionList() { return Tables()[TableData::AwakenPowerOptionTable]; }
RowPtr<TableData_Awakenpoweroption> Overleap::GetAwakenPowerOptionWithID(int32_t _id) { return index->options.Find(_id); }
const RowList<TableData_Awakenpoweroption>& Overleap::GetAwakenPowerOptionListWithGrade(GeneralGradeType _grade) {
  return index->optionsByGrade.Find(_grade);
}
int32_t Overleap::GetAwakenPowerOptionPickRatio(GeneralGradeType _grade) { return FindOrNone(index->weights, _grade); }
float Overleap::GetAwakenPowerOptionGradePercent(GeneralGradeType _grade) {
  return index->totalWeight ? static_cast<float>(GetAwakenPowerOptionPickRatio(_grade)) / static_cast<float>(index->totalWeight) : 0;
}
const RowList<TableData_Awakenpoweroptiongrade>& Overleap::GetAwakenPowerOptionGradeList() {
  return Tables()[TableData::AwakenPowerOptionGradeTable];
}

int32_t Overleap::GetOverleapSettingValue_Int(OverleapSettingType _settingType) { return index->settings.Int(_settingType); }
double Overleap::GetOverleapSettingValue_Double(OverleapSettingType _settingType) { return index->settings.Double(_settingType); }
const std::string& Overleap::GetOverleapSettingValue(OverleapSettingType _settingType) { return index->settings.Text(_settingType); }

BigInteger Overleap::GetEnchantUpgradeCost(StatusType _status, int32_t _overleap, int32_t _level, int32_t _offset) {
  const double ratio = Ramp(GetOverleapSettingValue_Double(OverleapSettingType::EnchantCostMin),
                            GetEnchantStatusWithStatusType(_status)->EnchantMaxLevel, _level + _offset + 1);
  return BigintegerManager::BigIntegerDoubleMultiply(GetOverleapBasicWithLevel(_overleap)->EnchantCostCurrency, ratio);
}
}
