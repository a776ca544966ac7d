#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Overleap, enchantments and awaken powers.
namespace TableData {
RECORD(TableData_Awakenpoweroption, Record,
  (int32_t, ID) (::StatusType, StatusType) (GeneralGradeType, Grade) (int32_t, PickRatio) (float, ValueMax));
RECORD(TableData_Awakenpoweroptiongrade, Record, (int32_t, ID) (GeneralGradeType, Grade) (bool, AwakenPowerConfirmed));
RECORD(TableData_Enchantstatus, Record,
  (::StatusType, StatusType) (int32_t, EnchantMaxLevel) (int32_t, Index) (std::string, icon) (int32_t, OverleapLevel)
  (double, MaxValue));
RECORD(TableData_Overleapbasic, Record,
  (int32_t, OverleapLevel) (CurrencyType, CostRequireType) (int64_t, EnchantCostCurrency) (int32_t, AwakenPowerOpen));
RECORD(TableData_Overleapstatus, Record,
  (::StatusType, StatusType) (int32_t, Index) (int32_t, OverleapLevel) (int32_t, StartLevel) (double, MaxValue));

// Files and their rows.
TABLE(AwakenPowerOption, TableData_Awakenpoweroption);
TABLE(AwakenPowerOptionGrade, TableData_Awakenpoweroptiongrade);
TABLE(EnchantStatus, TableData_Enchantstatus);
TABLE(OverleapBasic, TableData_Overleapbasic);
TABLE(OverleapSetting, TableData_Setting);
TABLE(OverleapStatus, TableData_Overleapstatus);
}

using TableData::TableData_Awakenpoweroption;
using TableData::TableData_Awakenpoweroptiongrade;
using TableData::TableData_Enchantstatus;
using TableData::TableData_Overleapbasic;
using TableData::TableData_Overleapstatus;
