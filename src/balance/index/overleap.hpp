#pragma once
#include "balance/index/row_index.hpp"
#include "balance/overleap_tables.hpp"
#include "base/big_integer.hpp"

namespace TableManager::Overleap {
const RowList<TableData_Overleapbasic>& GetOverleapBasicList();
RowPtr<TableData_Overleapbasic> GetOverleapBasicWithLevel(int32_t _overleapLevel);
RowPtr<TableData_Overleapbasic> GetOverleapBasicWithAwakenOpen(int32_t _awaken);  // the highest level with so many places open
const RowList<TableData_Overleapstatus>& GetOverleapStatusList();
RowPtr<TableData_Overleapstatus> GetOverleapStatusWithStatusType(StatusType _statusType);
const RowList<TableData_Overleapstatus>& GetOverleapStatusListWithLevel(int32_t _overleapLevel);  // all that count there
const RowList<TableData_Enchantstatus>& GetEnchantStatusList();
const RowList<TableData_Enchantstatus>& GetEnchantStatusListWithLevel(int32_t _overleapLevel);
RowPtr<TableData_Enchantstatus> GetEnchantStatusWithStatusType(StatusType _statusType);

const RowList<TableData_Awakenpoweroption>& GetAwakenPowerOptionList();
RowPtr<TableData_Awakenpoweroption> GetAwakenPowerOptionWithID(int32_t _id);
const RowList<TableData_Awakenpoweroption>& GetAwakenPowerOptionListWithGrade(GeneralGradeType _grade);
int32_t GetAwakenPowerOptionPickRatio(GeneralGradeType _grade);   // the weight of all options of this grade
float GetAwakenPowerOptionGradePercent(GeneralGradeType _grade);  // and its share, 0 to 1
const RowList<TableData_Awakenpoweroptiongrade>& GetAwakenPowerOptionGradeList();

int32_t GetOverleapSettingValue_Int(OverleapSettingType _settingType);
double GetOverleapSettingValue_Double(OverleapSettingType _settingType);
const std::string& GetOverleapSettingValue(OverleapSettingType _settingType);

// From level + offset to the next. Levels count from the start of the overleap level: there the ramp begins anew.
BigInteger GetEnchantUpgradeCost(StatusType _status, int32_t _overleap, int32_t _level, int32_t _offset);
}
