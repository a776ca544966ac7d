#pragma once
#include "balance/index/row_index.hpp"
#include "balance/jewel_tables.hpp"
#include "base/big_integer.hpp"

namespace TableManager::Relic {
const RowList<TableData_Relic>& GetRelicList();  // in the order of the screen
RowPtr<TableData_Relic> GetRelicWithID(int32_t _id);
const std::string& GetRelicSettingValue(RelicSettingType _type);
double GetRelicSettingValue_Double(RelicSettingType _type);
int32_t GetRelicSettingValue_Integer(RelicSettingType _type);
BigInteger GetRelicsCost(int32_t _lv, int32_t _offset);       // of the next relic, where all relics have so many levels together
BigInteger GetRelicsCostCache(int32_t _lv, int32_t _offset);  // the same, reckoned beforehand; 0 when no level is left
std::string GetRelicRatioMeasure(int32_t _id);                // the chance that it is this one, "12.5%"
}

namespace TableManager::Jewel {
const RowList<TableData_Jewel>& GetJewelList();
RowPtr<TableData_Jewel> GetJewelWithID(int32_t _id);
const RowList<TableData_Jewelrank>& GetJewelRankList();
RowPtr<TableData_Jewelrank> GetJewelRankWithID(int32_t _id);
std::string GetJewelRankIcon(int32_t _rank, int32_t _id);
const std::string& GetJewelSettingValue(JewelSettingType _settingType);
int32_t GetJewelSettingValue_Int(JewelSettingType _settingType);
double GetJewelSettingValue_Double(JewelSettingType _settingType);
BigInteger GetJewelCost(int32_t _id, int32_t _level, int32_t _offset);  // from level + offset to the next
}
