#pragma once
#include "balance/index/row_index.hpp"
#include "balance/status_tables.hpp"

namespace TableManager::Status {
const RowList<TableData_Pclevel>& GetPlayerCharacterLevelList();  // the highest section first
RowPtr<TableData_Pclevel> GetCurrentPlayerCharacterLevelTable(int64_t _nLevel);
BigInteger GetCurrentNeedExperience(int64_t _nLevel);

const RowList<TableData_Basicstatusgrowth>& GetBasicStatusGrowthList();  // in the order of the screens
const RowList<TableData_Basicstatusgrowth>& GetBasicStatusGrowthList(int32_t _nCharacterID);
RowPtr<TableData_Basicstatusgrowth> GetBasicStatusGrowth(StatusType _eType);  // of the hero
int64_t GetMaxStatusLevel(StatusType _eType, int64_t _level);                 // this level, or the highest if that is lower
BigInteger GetCurrentStatusPrice(StatusType _eType, int64_t _level);
BigInteger GetCurrentStatusPrice(StatusType _eType, int64_t _level, int32_t _offset);  // of so many levels after this one

const RowList<TableData_Characterstatus>& GetCharacterStatusList();
const std::vector<StatusType>& GetStatusOrderList();
RowPtr<TableData_Characterstatus> GetCharacterStatus(StatusType _eType);
float GetCharacterStatus_FloatMin(StatusType _eType);  // 1 for a stat without a row
float GetCharacterStatus_FloatMax(StatusType _eType);
MeasureType GetStatusMeasureType(StatusType _eType);

const RowList<TableData_Detailstatusgrowth>& GetCharacterStatusDetailList(StatusType _eType);  // the highest section first
const RowList<TableData_Statustotalpower>& GetStatusTotalPowerList();
RowPtr<TableData_Statustotalpower> GetStatusTotalPowerWithStatusType(StatusType _status);
}
