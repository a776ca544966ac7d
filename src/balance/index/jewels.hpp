#pragma once
#include "balance/index/row_index.hpp"
#include "balance/jewel_tables.hpp"
#include "base/big_integer.hpp"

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
