#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "base/big_integer.hpp"

// Stats: what they are called, how far they go, what their levels cost and how much power they count for.
namespace TableData {
RECORD(TableData_Basicstatusgrowth, Record,
  (int32_t, CharacterID) (StatusType, SetStatus) (int32_t, Index) (std::string, Condition) (ConditionType, OpenConditionType)
  (int32_t, OpenConditionValue) (int32_t, MaxStatusLevel) (CurrencyType, RequireCurrency) (int32_t, DefaultCurrency)
  (int32_t, IncreaseRatio) (int32_t, IncreaseLevel));
RECORD(TableData_Characterstatus, Record,
  (int32_t, ID) (::StatusType, StatusType) (double, Min) (double, Max) (std::string, Icon) (std::string, EnchantIcon)
  (int32_t, IndexOrder) (int32_t, IndexOrderCompanion) (MeasureType, Measure) (std::string, StautsLocalize)
  (std::string, AwakenPowerLocalize));
RECORD(TableData_Detailstatusgrowth, Record,
  (::StatusType, StatusType) (int32_t, StatusLevelSectionMin) (float, StatusCurrencyValue) (BigInteger, StatusIncreaseValue_BigInteger)
  (BigInteger, StatusIncreaseValue_TotalBigInteger) (double, StatusIncreaseValue_Double) (double, StatusIncreaseValue_TotalDouble));
RECORD(TableData_Pclevel, Record, (int32_t, LevelSectionMin) (int32_t, NeedsExp) (List<int32_t>, GetLevelReward));
RECORD(TableData_Statustotalpower, Record, (int32_t, ID) (::CalculateType, CalculateType) (::StatusType, StatusType) (float, Value));

// Files and their rows.
TABLE(BasicStatusGrowth, TableData_Basicstatusgrowth);
TABLE(CharacterStatus, TableData_Characterstatus);
TABLE(DetailStatusGrowth, TableData_Detailstatusgrowth);
TABLE(PCLevel, TableData_Pclevel);
TABLE(StatusTotalPower, TableData_Statustotalpower);
}

using TableData::TableData_Basicstatusgrowth;
using TableData::TableData_Characterstatus;
using TableData::TableData_Detailstatusgrowth;
using TableData::TableData_Pclevel;
using TableData::TableData_Statustotalpower;
