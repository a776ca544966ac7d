#include "balance/index/jewels.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"
#include "base/biginteger_manager.hpp"

namespace {
struct JewelIndex {
  explicit JewelIndex(TableGroup& _tables)
      : relicSettings(_tables[TableData::RelicSettingTable]),
        jewels(_tables[TableData::JewelTable], &TableData_Jewel::ID),
        ranks(_tables[TableData::JewelRankTable], &TableData_Jewelrank::ID),
        jewelSettings(_tables[TableData::JewelSettingTable]) {
    auto& relicRows = _tables[TableData::RelicTable];
    relicRows.SortBy(&TableData_Relic::Order);
    relics = RowIndex<TableData_Relic>(relicRows, &TableData_Relic::ID);
    for (const TableData_Relic& row : relicRows) relicWeights += row.GetRatio;
    const int32_t levels = relicSettings.Int(RelicSettingType::RelicsPickUpMaxLevel);
    for (int32_t level = 0; level < levels; level++) relicPrices.push_back(RelicPrice(level));
    RequireLevels(relicSettings, RelicSettingType::RelicsPickUpMaxLevel);
    RequireLevels(jewelSettings, JewelSettingType::JewelMaxLevel);
  }

  BigInteger RelicPrice(int32_t _level) const {
    const double ratio = Ramp(relicSettings.Double(RelicSettingType::RelicsPickUplCostBasic),
                              relicSettings.Int(RelicSettingType::RelicsPickUpMaxLevel), _level + 1);
    return BigintegerManager::BigIntegerDoubleMultiply(relicSettings.Int(RelicSettingType::RelicsPickUpMaxCost), ratio);
  }

  RowIndex<TableData_Relic> relics;
  Settings<RelicSettingType> relicSettings;
  int32_t relicWeights = 0;
  std::vector<BigInteger> relicPrices;  // by the levels of all relics together
  RowIndex<TableData_Jewel> jewels;
  RowIndex<TableData_Jewelrank> ranks;
  Settings<JewelSettingType> jewelSettings;
};
const IndexStep<JewelIndex> index("jewels");
}

namespace TableManager {
const RowList<TableData_Relic>& Relic::GetRelicList() { return Tables()[TableData::RelicTable]; }
RowPtr<TableData_Relic> Relic::GetRelicWithID(int32_t _id) { return index->relics.Find(_id); }
const std::string& Relic::GetRelicSettingValue(RelicSettingType _type) { return index->relicSettings.Text(_type); }
double Relic::GetRelicSettingValue_Double(RelicSettingType _type) { return index->relicSettings.Double(_type); }
int32_t Relic::GetRelicSettingValue_Integer(RelicSettingType _type) { return index->relicSettings.Int(_type); }
BigInteger Relic::GetRelicsCost(int32_t _lv, int32_t _offset) { return index->RelicPrice(_lv + _offset); }
BigInteger Relic::GetRelicsCostCache(int32_t _lv, int32_t _offset) {
  const size_t level = static_cast<size_t>(_lv + _offset);  // a level below 0 lies beyond the end, too
  return level < index->relicPrices.size() ? index->relicPrices[level] : 0;
}
std::string Relic::GetRelicRatioMeasure(int32_t _id) {
  const double weight = GetRelicWithID(_id)->GetRatio;
  return ShortText(index->relicWeights ? weight / index->relicWeights * 100 : 0, 2) + "%";
}

const RowList<TableData_Jewel>& Jewel::GetJewelList() { return Tables()[TableData::JewelTable]; }
RowPtr<TableData_Jewel> Jewel::GetJewelWithID(int32_t _id) { return index->jewels.Find(_id); }
const RowList<TableData_Jewelrank>& Jewel::GetJewelRankList() { return Tables()[TableData::JewelRankTable]; }
RowPtr<TableData_Jewelrank> Jewel::GetJewelRankWithID(int32_t _id) { return index->ranks.Find(_id); }
std::string Jewel::GetJewelRankIcon(int32_t _rank, int32_t _id) {
  const RowPtr<TableData_Jewelrank> rank = GetJewelRankWithID(_rank);
  const FieldInfo* icon = TypeOf<TableData_Jewelrank>().Find("Icon_" + std::to_string(_id));
  return rank && icon ? ToText(icon->type(), icon->In(rank.Get())) : std::string();
}
const std::string& Jewel::GetJewelSettingValue(JewelSettingType _settingType) { return index->jewelSettings.Text(_settingType); }
int32_t Jewel::GetJewelSettingValue_Int(JewelSettingType _settingType) { return index->jewelSettings.Int(_settingType); }
double Jewel::GetJewelSettingValue_Double(JewelSettingType _settingType) { return index->jewelSettings.Double(_settingType); }
BigInteger Jewel::GetJewelCost(int32_t _id, int32_t _level, int32_t _offset) {
  const double ratio = Ramp(GetJewelSettingValue_Double(JewelSettingType::JewelLevelCostBasic),
                            GetJewelSettingValue_Int(JewelSettingType::JewelMaxLevel), _level + _offset + 1);
  return BigintegerManager::BigIntegerDoubleMultiply(GetJewelWithID(_id)->LevelUpGoodsCount, ratio);
}
}
