#pragma once
#include "balance/equipment_tables.hpp"
#include "balance/index/row_index.hpp"
#include "balance/index/stat_list.hpp"
#include "base/big_integer.hpp"

// Stats are those at the top of an item's level or awakening; whoever reckons totals scales them.
namespace TableManager::Equipment {
const RowList<TableData_Equipmenttype>& GetEquipmentTypeList();
RowPtr<TableData_Equipmenttype> GetEquipmentType(EquipmentType _type);
const RowList<TableData_Equipmentbasic>& GetEquipmentBasicList();
RowPtr<TableData_Equipmentbasic> GetEquipmentBasic(int32_t _id);
const RowList<TableData_Equipmentbasic>& GetEquipmentBasicListWithEquipmentType(EquipmentType _type);  // the lowest grade first
const RowList<TableData_Equipmentawaken>& GetEquipmentAwakenList();
RowPtr<TableData_Equipmentawaken> GetEquipmentAwaken(int32_t _awakenLevel);

const StatList& GetEquipmentEquipStatusValueList(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub);
const StatList& GetEquipmentHoldStatusValueList(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub);
const StatList& GetEquipmentAwakenStatusValueList_Equip(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub);
const StatList& GetEquipmentAwakenStatusValueList_Hold(EquipmentType _equip, GeneralGradeType _grade, int32_t _sub);
const StatList& GetMaxLevelHoldStatusList(int32_t _equipid);
RowPtr<TableData_Equipmentspecialholdstatus> GetSpecialHoldStatusTableWithID(int32_t _id);
const RowList<TableData_Equipmentspecialholdstatus>& GetSpecialHoldStatusTableListWithEquipID(int32_t _equipid);  // by level

BigInteger GetEquipmentLevelCost(int32_t _equipID, int32_t _level, int32_t _offset);  // from level + offset to the next
double GetParseEquipmentSettingDouble(EquipmentSettingType _eType);
int32_t GetParseEquipmentSettingInt(EquipmentSettingType _eType);
const std::string& GetParseEquipmentSettingValue(EquipmentSettingType _eType);
}
