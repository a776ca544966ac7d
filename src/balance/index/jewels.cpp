#include "balance/index/jewels.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"
#include "base/biginteger_manager.hpp"

namespace {
struct JewelIndex {
  explicit JewelIndex(TableGroup& _tables)
      : jewels(_tables[TableData::JewelTable], &TableData_Jewel::ID),
        ranks(_tables[TableData::JewelRankTable], &TableData_Jewelrank::ID),
        settings(_tables[TableData::JewelSettingTable]) {
    RequireLevels(settings, JewelSettingType::JewelMaxLevel);
  }

  RowIndex<TableData_Jewel> jewels;
  RowIndex<TableData_Jewelrank> ranks;
  Settings<JewelSettingType> settings;
};
const IndexStep<JewelIndex> index("jewels");
}

namespace TableManager {
const RowList<TableData_Jewel>& Jewel::GetJewelList() { return Tables()[TableData::JewelTable]; }
RowPtr<TableData_Jewel> Jewel::GetJewelWithID(int32_t _id) { return index->jewels.Find(_id); }
const RowList<TableData_Jewelrank>& Jewel::GetJewelRankList() { return Tables()[TableData::JewelRankTable]; }
RowPtr<TableData_Jewelrank> Jewel::GetJewelRankWithID(int32_t _id) { return index->ranks.Find(_id); }
std::string Jewel::GetJewelRankIcon(int32_t _rank, int32_t _id) {
  const RowPtr<TableData_Jewelrank> rank = GetJewelRankWithID(_rank);
  const FieldInfo* icon = TypeOf<TableData_Jewelrank>().Find("Icon_" + std::to_string(_id));
  return rank && icon ? ToText(icon->type(), icon->In(rank.Get())) : std::string();
}
const std::string& Jewel::GetJewelSettingValue(JewelSettingType _settingType) { return index->settings.Text(_settingType); }
int32_t Jewel::GetJewelSettingValue_Int(JewelSettingType _settingType) { return index->settings.Int(_settingType); }
double Jewel::GetJewelSettingValue_Double(JewelSettingType _settingType) { return index->settings.Double(_settingType); }
BigInteger Jewel::GetJewelCost(int32_t _id, int32_t _level, int32_t _offset) {
  const double ratio = Ramp(GetJewelSettingValue_Double(JewelSettingType::JewelLevelCostBasic),
                            GetJewelSettingValue_Int(JewelSettingType::JewelMaxLevel), _level + _offset + 1);
  return BigintegerManager::BigIntegerDoubleMultiply(GetJewelWithID(_id)->LevelUpGoodsCount, ratio);
}
}
