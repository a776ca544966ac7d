#include "balance/index/equipment.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"

namespace {
using StatsByGrade = std::unordered_map<int64_t, StatList>;

template <class Row>
StatsByGrade ByGrade(const RowList<Row>& _rows, std::string_view _ending = {}) {
  StatsByGrade stats;
  for (const Row& row : _rows)
    if (!stats.emplace(RowKey(row.Type, row.MainGrade, row.SubGrade), StatsOf(row, _ending)).second)
      throw BadInput("two rows for " + ToText(row.Type) + " " + ToText(row.MainGrade) + " " + ToText(row.SubGrade));
  return stats;
}

struct EquipmentIndex {
  explicit EquipmentIndex(TableGroup& _tables)
      : types(_tables[TableData::EquipmentTypeTable], &TableData_Equipmenttype::EquipmentType),
        byId(_tables[TableData::EquipmentBasicTable], &TableData_Equipmentbasic::ID),
        byType(_tables[TableData::EquipmentBasicTable], &TableData_Equipmentbasic::Type),
        awakens(_tables[TableData::EquipmentAwakenTable], &TableData_Equipmentawaken::AwakenLevel),
        settings(_tables[TableData::EquipmentSettingTable], AnySettings::Strict),
        specialById(_tables[TableData::EquipmentSpecialHoldStatusTable], &TableData_Equipmentspecialholdstatus::ID),
        specialByItem(_tables[TableData::EquipmentSpecialHoldStatusTable], &TableData_Equipmentspecialholdstatus::EquipmentID),
        worn(ByGrade(_tables[TableData::EquipmentEquipStatusTable])),
        held(ByGrade(_tables[TableData::EquipmentHoldStatusTable])),
        awakenWorn(ByGrade(_tables[TableData::EquipmentAwakenStatusTable], "_E")),
        awakenHeld(ByGrade(_tables[TableData::EquipmentAwakenStatusTable], "_H")) {
    byType.SortBy([](const TableData_Equipmentbasic& _row) { return std::pair(_row.MainGrade, _row.SubGrade); });
    specialByItem.SortBy(&TableData_Equipmentspecialholdstatus::SpecialHoldStatusLevel);
    for (const TableData_Equipmentmaxlevelholdstatus& row : _tables[TableData::EquipmentMaxLevelHoldStatusTable])
      if (!maxLevel.emplace(row.ID, StatsOf(row)).second)
        throw BadInput("two rows for the highest level of item " + std::to_string(row.ID));
    RequireLevels(settings, EquipmentSettingType::EquipmentMaxLevel);
  }

  RowIndex<TableData_Equipmenttype> types;
  RowIndex<TableData_Equipmentbasic> byId;
  RowGroups<TableData_Equipmentbasic> byType;
  RowIndex<TableData_Equipmentawaken> awakens;
  Settings<EquipmentSettingType> settings;
  RowIndex<TableData_Equipmentspecialholdstatus> specialById;
  RowGroups<TableData_Equipmentspecialholdstatus> specialByItem;
  StatsByGrade worn, held, awakenWorn, awakenHeld;
  std::unordered_map<int32_t, StatList> maxLevel;
};
const IndexStep<EquipmentIndex> index("equipment");
}

namespace TableManager {
const RowList<TableData_Equipmenttype>& Equipment::GetEquipmentTypeList() { return Tables()[TableData::EquipmentTypeTable]; }
RowPtr<TableData_Equipmenttype> Equipment::GetEquipmentType(EquipmentType _type) { return index->types.Find(_type); }
const RowList<TableData_Equipmentbasic>& Equipment::GetEquipmentBasicList() { return Tables()[TableData::EquipmentBasicTable]; }
RowPtr<TableData_Equipmentbasic> Equipment::GetEquipmentBasic(int32_t _id) { return index->byId.Find(_id); }
const RowList<TableData_Equipmentbasic>& Equipment::GetEquipmentBasicListWithEquipmentType(EquipmentType _type) {
  return index->byType.Find(_type);
}
const RowList<TableData_Equipmentawaken>& Equipment::GetEquipmentAwakenList() { return Tables()[TableData::EquipmentAwakenTable]; }
RowPtr<TableData_Equipmentawaken> Equipment::GetEquipmentAwaken(int32_t _awakenLevel) { return index->awakens.Find(_awakenLevel); }

const StatList& Equipment::GetEquipmentEquipStatusValueList(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub) {
  return FindOrNone(index->worn, RowKey(_equip, _grade, _sub));
}
const StatList& Equipment::GetEquipmentHoldStatusValueList(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub) {
  return FindOrNone(index->held, RowKey(_equip, _grade, _sub));
}
const StatList& Equipment::GetEquipmentAwakenStatusValueList_Equip(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub) {
  return FindOrNone(index->awakenWorn, RowKey(_equip, _grade, _sub));
}
const StatList& Equipment::GetEquipmentAwakenStatusValueList_Hold(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub) {
  return FindOrNone(index->awakenHeld, RowKey(_equip, _grade, _sub));
}
const StatList& Equipment::GetMaxLevelHoldStatusList(int32_t _equipid) { return FindOrNone(index->maxLevel, _equipid); }
RowPtr<TableData_Equipmentspecialholdstatus> Equipment::GetSpecialHoldStatusTableWithID(int32_t _id) {
  return index->specialById.Find(_id);
}
const RowList<TableData_Equipmentspecialholdstatus>& Equipment::GetSpecialHoldStatusTableListWithEquipID(int32_t _equipid) {
  return index->specialByItem.Find(_equipid);
}

BigInteger Equipment::GetEquipmentLevelCost(int32_t _equipID, int32_t _level, int32_t _offset) {
  const double ratio = Ramp(index->settings.Double(EquipmentSettingType::EquipmentLevelCostBasic),
                            index->settings.Int(EquipmentSettingType::EquipmentMaxLevel), _level + _offset + 1);
  return WholePrice(ratio, GetEquipmentBasic(_equipID)->MaxCost);
}
double Equipment::GetParseEquipmentSettingDouble(EquipmentSettingType _eType) { return index->settings.Double(_eType); }
int32_t Equipment::GetParseEquipmentSettingInt(EquipmentSettingType _eType) { return index->settings.Int(_eType); }
const std::string& Equipment::GetParseEquipmentSettingValue(EquipmentSettingType _eType) { return index->settings.Text(_eType); }
}
