#pragma once
#include "balance/index/row_index.hpp"
#include "balance/index/stat_list.hpp"
#include "balance/skin_tables.hpp"

namespace TableManager::Skin {
const RowList<TableData_Skinbasic>& GetSkinBasicList();  // the highest grade first
const RowList<TableData_Skinbasic>& GetSkinBasicListWithType(SkinType _type);
RowPtr<TableData_Skinbasic> GetSkinBasicWithID(int32_t _id);
const StatList& GetSkinHoldStatusList(int32_t _id);
}

namespace TableManager::Proficiency {
const RowList<TableData_Proficiencybasic>& GetProficiencyBasicList();  // in the order of the screen
RowPtr<TableData_Proficiencybasic> GetProficiencyWithID(int32_t _id);
const RowList<TableData_Proficiencybasic>& GetProficiencyListWithType(ProficiencyType _type);
const std::string& GetProficiencySettingValue(ProficiencySettingType _type);
int32_t GetProficiencySettingValueInt(ProficiencySettingType _type);
double GetProficiencySettingValueDouble(ProficiencySettingType _type);
BigInteger GetUpgradeCost(const TableData_Proficiencybasic& _table, int32_t _level, int32_t _offset);  // from level + offset to the next
std::pair<StatusType, BigInteger> GetStatusBasicBiginteger(const TableData_Proficiencybasic& _table, int32_t _level, int32_t _offset);
std::pair<StatusType, double> GetStatusBasicDouble(const TableData_Proficiencybasic& _table, int32_t _level, int32_t _offset);
}

namespace TableManager::Constellation {
const RowList<TableData_Constellationbase>& GetConstellationBaseList();
RowPtr<TableData_Constellationbase> GetConstellationBase(ConstellationType _type);
RowPtr<TableData_Constellationbase> GetConstellationBaseWithID(int32_t _tableid);
const RowList<TableData_Constellationdetail>& GetConstellationDetailList(ConstellationType _type);  // the last star first
RowPtr<TableData_Constellationdetail> GetConstellationDetailWithPointNumber(ConstellationType _type, int32_t _number);
float GetEnchantRatio(ConstellationType _type, int32_t _point, int32_t _level);  // the chance, falling step by step
std::pair<StatusType, double> GetConstellationStatus(ConstellationType _type, int32_t _point, int32_t _level);
int32_t GetConstellationMaxLevel(ConstellationType _type, int32_t _point);
int32_t GetTotalConstellationStar();
}
