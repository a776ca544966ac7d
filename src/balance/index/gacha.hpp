#pragma once
#include "balance/gacha_tables.hpp"
#include "balance/index/row_index.hpp"

namespace TableManager::Gacha {
RowPtr<TableData_Gachabasic> FindGachaBasicWithType(GachaType _type);
std::vector<GachaType> GetGachaBasicKeyList();
const RowList<TableData_Gachacost>& FindGachaCostWithTypeList(GachaType _type);
RowPtr<TableData_Gachacost> FindGachaCostWithTypeID(GachaType _type, int32_t _id);
const RowList<TableData_Gachalevel>& FindGachaLevelWithTypeList(GachaType _type);
RowPtr<TableData_Gachalevel> FindGachaLevelWithTypeLevel(GachaType _type, int32_t _level);

// Weights of the grades: a list by level for each.
RowPtr<TableData_GachaRateBase> FindGachaRateWithType(GachaType _type, GeneralGradeType _grade);
RowPtr<TableData_GachaRateBase> FindGachaRateMaxGradeLevel(GachaType _type);                // of the highest grade
float FindGachaRateWithTypeRate(GachaType _type, GeneralGradeType _grade, int32_t _level);  // percent
std::vector<GeneralGradeType> GetGachaRateKeyList(GachaType _type);

// What may come within a grade.
RowPtr<TableData_Weapongachalist> FindWeaponGachaListWithID(int32_t _id);
const RowList<TableData_Weapongachalist>& FindWeaponGachaListWithTypeKeyList(GeneralGradeType _grade);
RowPtr<TableData_Armorgachalist> FindArmorGachaListWithID(int32_t _id);
const RowList<TableData_Armorgachalist>& FindArmorGachaListWithTypeKeyList(EquipmentType _equipmentType, GeneralGradeType _grade);
double GetArmorGachaWeight(const TableData_Armorgachalist& _row, const List<EquipmentType>& _picked);  // within its grade
RowPtr<TableData_Skillgachalist> FindSkillGachaListWithID(int32_t _id);
const RowList<TableData_Skillgachalist>& FindSkillGachaListWithTypeKeyList(GeneralGradeType _grade);
const RowList<TableData_Skillgachalist>& GetSkillGachaFixEnableList();  // those that one may choose for certain

const std::string& FindGachaSettingValue(GachaSettingType _type);
int32_t FindGachaSettingValueInt(GachaSettingType _type);
float FindGachaSettingValueFloat(GachaSettingType _type);
GeneralGradeType GetSkillGachaFixGrade();
}
