#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

namespace TableData {
RECORD(TableData_Relic, Record,
  (int32_t, ID) (int32_t, Order) (std::string, Name) (std::string, Icon) (GeneralGradeType, Grade) (int32_t, GetRatio)
  (StatusType, Status) (float, StatusValue) (int32_t, MaxLevel));

// Files and their rows.
TABLE(Relic, TableData_Relic);
TABLE(RelicSetting, TableData_Setting);
}

using TableData::TableData_Relic;
