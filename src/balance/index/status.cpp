#include "balance/index/status.hpp"

#include "balance/index/index_step.hpp"
#include "base/biginteger_manager.hpp"

#include <limits>

namespace {
struct StatusIndex {
  explicit StatusIndex(TableGroup& _tables) {
    _tables[TableData::PCLevelTable].SortDownBy(&TableData_Pclevel::LevelSectionMin);
    auto& basics = _tables[TableData::BasicStatusGrowthTable];
    basics.SortBy(&TableData_Basicstatusgrowth::Index);
    basic =
        RowIndex<TableData_Basicstatusgrowth>(basics, &TableData_Basicstatusgrowth::CharacterID, &TableData_Basicstatusgrowth::SetStatus);
    basicByCharacter = RowGroups<TableData_Basicstatusgrowth>(basics, &TableData_Basicstatusgrowth::CharacterID);
    auto& stats = _tables[TableData::CharacterStatusTable];
    stats.SortBy(&TableData_Characterstatus::IndexOrder);
    byType = RowIndex<TableData_Characterstatus>(stats, &TableData_Characterstatus::StatusType);
    for (const TableData_Characterstatus& row : stats)
      if (row.IndexOrder >= 0) shown.push_back(row.StatusType);
    details =
        RowGroups<TableData_Detailstatusgrowth>(_tables[TableData::DetailStatusGrowthTable], &TableData_Detailstatusgrowth::StatusType);
    details.SortDownBy(&TableData_Detailstatusgrowth::StatusLevelSectionMin);
    powers = RowIndex<TableData_Statustotalpower>(_tables[TableData::StatusTotalPowerTable], &TableData_Statustotalpower::StatusType);
  }

  RowIndex<TableData_Basicstatusgrowth> basic;
  RowGroups<TableData_Basicstatusgrowth> basicByCharacter;
  RowIndex<TableData_Characterstatus> byType;
  std::vector<StatusType> shown;
  RowGroups<TableData_Detailstatusgrowth> details;
  RowIndex<TableData_Statustotalpower> powers;
};
const IndexStep<StatusIndex> index("status");

BigInteger Power(int32_t _base, int64_t _exponent) {
  BigInteger result = 1;
  for (BigInteger factor = _base; _exponent > 0; _exponent /= 2, factor *= factor)
    if (_exponent % 2) result *= factor;
  return result;
}
}

namespace TableManager {
const RowList<TableData_Pclevel>& Status::GetPlayerCharacterLevelList() { return Tables()[TableData::PCLevelTable]; }
RowPtr<TableData_Pclevel> Status::GetCurrentPlayerCharacterLevelTable(int64_t _nLevel) {
  const RowList<TableData_Pclevel>& sections = GetPlayerCharacterLevelList();
  for (const TableData_Pclevel& section : sections)
    if (section.LevelSectionMin <= _nLevel) return &section;
  return sections.empty() ? nullptr : &sections[0];
}
BigInteger Status::GetCurrentNeedExperience(int64_t _nLevel) {
  return BigInteger(GetCurrentPlayerCharacterLevelTable(_nLevel)->NeedsExp) * _nLevel;
}

const RowList<TableData_Basicstatusgrowth>& Status::GetBasicStatusGrowthList() { return Tables()[TableData::BasicStatusGrowthTable]; }
const RowList<TableData_Basicstatusgrowth>& Status::GetBasicStatusGrowthList(int32_t _nCharacterID) {
  return index->basicByCharacter.Find(_nCharacterID);
}
RowPtr<TableData_Basicstatusgrowth> Status::GetBasicStatusGrowth(StatusType _eType) { return index->basic.Find(MAIN_CHARACTER_ID, _eType); }
int64_t Status::GetMaxStatusLevel(StatusType _eType, int64_t _level) {
  const RowPtr<TableData_Basicstatusgrowth> row = GetBasicStatusGrowth(_eType);
  return std::min<int64_t>(_level, row ? row->MaxStatusLevel : std::numeric_limits<int32_t>::max());
}

BigInteger Status::GetCurrentStatusPrice(StatusType _eType, int64_t _level) {
  const int64_t step = GetMaxStatusLevel(_eType, _level) - 1;
  const RowPtr<TableData_Basicstatusgrowth> row = GetBasicStatusGrowth(_eType);
  if (row->IncreaseLevel < 1) return row->DefaultCurrency;
  const int64_t exponent = step / row->IncreaseLevel;
  if (exponent < 0) throw std::domain_error("no price for status level " + std::to_string(_level));
  const BigInteger growth = BigintegerManager::BigIntegerFloatMultiply(Power(row->IncreaseRatio, exponent), static_cast<float>(step));
  return std::max<BigInteger>(growth + row->DefaultCurrency, 0);
}
BigInteger Status::GetCurrentStatusPrice(StatusType _eType, int64_t _level, int32_t _offset) {
  BigInteger total;
  for (; _offset > 0; _offset--) total += GetCurrentStatusPrice(_eType, _level + _offset);
  return total;
}

const RowList<TableData_Characterstatus>& Status::GetCharacterStatusList() { return Tables()[TableData::CharacterStatusTable]; }
const std::vector<StatusType>& Status::GetStatusOrderList() { return index->shown; }
RowPtr<TableData_Characterstatus> Status::GetCharacterStatus(StatusType _eType) { return index->byType.Find(_eType); }
float Status::GetCharacterStatus_FloatMin(StatusType _eType) {
  const RowPtr<TableData_Characterstatus> row = GetCharacterStatus(_eType);
  return row ? static_cast<float>(row->Min) : 1;
}
float Status::GetCharacterStatus_FloatMax(StatusType _eType) {
  const RowPtr<TableData_Characterstatus> row = GetCharacterStatus(_eType);
  return row ? static_cast<float>(row->Max) : 1;
}
MeasureType Status::GetStatusMeasureType(StatusType _eType) {
  const RowPtr<TableData_Characterstatus> row = GetCharacterStatus(_eType);
  return row ? row->Measure : MeasureType::Percent;
}

const RowList<TableData_Detailstatusgrowth>& Status::GetCharacterStatusDetailList(StatusType _eType) { return index->details.Find(_eType); }
const RowList<TableData_Statustotalpower>& Status::GetStatusTotalPowerList() { return Tables()[TableData::StatusTotalPowerTable]; }
RowPtr<TableData_Statustotalpower> Status::GetStatusTotalPowerWithStatusType(StatusType _status) { return index->powers.Find(_status); }
}
