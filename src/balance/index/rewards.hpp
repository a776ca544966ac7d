#pragma once
#include "balance/index/row_index.hpp"
#include "balance/reward_tables.hpp"

// A weighted entry. One that names a drop pool brings the pool's entries along and stands for as many draws from them as its
// amount says.
struct TableDataCustom_RewardItem {
  int32_t Weight = 0;
  WealthValue Value;
  std::shared_ptr<const std::vector<TableDataCustom_RewardItem>> SubItems;
};

// One entry of it is drawn.
struct TableDataCustom_RewardBundle {
  int32_t ID = 0;
  std::vector<TableDataCustom_RewardItem> Items;
};

namespace TableManager::RewardList {
const std::vector<TableDataCustom_RewardBundle>& GetRewardDataList();
const TableDataCustom_RewardBundle* GetRewardData(int32_t _rewardID);                              // null for an unknown id
std::vector<const TableDataCustom_RewardBundle*> GetRewardDatas(const List<int32_t>& _rewardIDs);  // of all known ids
}

namespace TableManager::DropPool {
const ::RowList<TableData_Droppool>& GetDropPoolList();
RowPtr<TableData_Droppool> GetDropPool(int32_t _id);
}
