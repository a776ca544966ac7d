#include "growth/rules/season.hpp"

#include "balance/index/table_manager.hpp"
#include "base/numbers.hpp"

namespace Season {

namespace {
const std::string& Setting(const std::string& _name) {
  for (const TableData_Setting& row : TableManager::Tables()[TableData::SeasonDungeonSettingTable])
    if (row.Name == _name) return row.Value;
  throw BadInput("the season has no setting " + _name);
}
}

// It grows in equal steps. In single precision throughout: another one ends in other prices.
int32_t BuffPrice(const TableData_Seasondungeonbuff& _buff, int32_t _level) {
  const float basic = ParseNumber<float>(Setting("BuffCostBasic")).value_or(0);
  const float step = (1 - basic) / static_cast<float>(_buff.MaxLevel);
  const float raised = step * static_cast<float>(_level);
  const float share = basic + raised;
  return TruncToInt32(share * static_cast<float>(_buff.CostMax));
}

int32_t RerollPrice() { return ParseNumber<int32_t>(Setting("BuffRerollValue")).value_or(0); }
CurrencyType RerollCurrency() { return FromText<CurrencyType>(Setting("BuffRerollCostType")).value_or(CurrencyType::SeasonDungeonBuff); }

}
