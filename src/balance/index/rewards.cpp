#include "balance/index/rewards.hpp"

#include "balance/equipment_tables.hpp"
#include "balance/index/index_step.hpp"
#include "balance/jewel_tables.hpp"
#include "balance/skill_tables.hpp"
#include "balance/wealth_tables.hpp"

namespace {
using Items = std::vector<TableDataCustom_RewardItem>;

// An id names one list, whichever of these tables holds it. The lists of the road map stand apart.
constexpr auto Merged = {
    TableData::RewardListLevelUpTable,        TableData::RewardListStageEquipmentTable,     TableData::RewardListStageEquipmentLevelTable,
    TableData::RewardListStageExpTable,       TableData::RewardListStageGoldTable,          TableData::RewardListStageSkillLevelTable,
    TableData::RewardListTrialClearTable,     TableData::RewardListCompanionTable,          TableData::RewardListTestTable,
    TableData::RewardListQuestTable,          TableData::RewardListJewelDustTable,          TableData::RewardListMagicCrystalTable,
    TableData::RewardListRelicGachaTable,     TableData::RewardListEquipment_DTable,        TableData::RewardListEquipmentLevel_DTable,
    TableData::RewardListFragmentTable,       TableData::RewardCompanionLevel_DTable,       TableData::RewardGrowDungeonAchievementsTable,
    TableData::RewardListGuideQuestTable,     TableData::RewardListCommonRerollTable,       TableData::RewardListBossBattleGradeTable,
    TableData::RewardListBossBattleRankTable, TableData::RewardListBasicStatusLevel_DTable, TableData::Reward_CompanionTranscendenceTable,
    TableData::Reward_ProficiencyGoodsTable,  TableData::Reward_CompanionD_FirstClearTable, TableData::Reward_EquipmentD_FirstClearTable,
    TableData::Reward_JewelD_FirstClearTable, TableData::Reward_OverleapD_FirstClearTable,  TableData::Reward_RelicD_FirstClearTable};

Items ToItems(int32_t _id, const List<WealthValue>& _values, const List<int32_t>& _weights) {
  if (_weights.size() < _values.size()) throw BadInput("reward list " + std::to_string(_id) + " has fewer weights than entries");
  Items items;
  for (size_t i = 0; i < _values.size(); i++) items.push_back({_weights[i], _values[i], nullptr});
  return items;
}

struct RewardIndex {
  explicit RewardIndex(TableGroup& _tables) : pools(_tables[TableData::DropPoolTable]), poolById(pools, &TableData_Droppool::ID) {
    for (size_t row = 0; row < pools.size(); row++) poolRows[pools[row].ID] = row;
    Join(_tables[TableData::EquipmentBasicTable], WealthType::Equip);
    Join(_tables[TableData::ManaStoneTable], WealthType::ManaStone);
    Join(_tables[TableData::SkillBaseTable], WealthType::Skill);
    for (const TableData_Currencydata& row : _tables[TableData::CurrencyDataTable]) Join(row.DropPool, WealthValue(row.Name, 1));

    for (const TableData_Droppool& pool : pools)
      poolItems[pool.ID] = std::make_shared<const Items>(ToItems(pool.ID, pool.RewardList, pool.PercentList));
    for (const auto& table : Merged)
      for (const TableData_Rewardlist& row : _tables[table]) AddBundle(row);
    for (const TableDataCustom_RewardBundle& bundle : bundles)
      if (!bundleById.emplace(bundle.ID, &bundle).second) throw BadInput("two reward lists " + std::to_string(bundle.ID));
  }

  // Things that name a pool can be drawn from it.
  template <class Row>
  void Join(const ::RowList<Row>& _rows, WealthType _type) {
    for (const Row& row : _rows) Join(row.DropPool, {_type, row.ID, 1});
  }
  void Join(const List<int32_t>& _pools, const WealthValue& _value) {
    for (int32_t id : _pools) {
      const auto place = poolRows.find(id);
      if (place == poolRows.end()) throw BadInput("INVALID DropPool ID : " + std::to_string(id) + " / " + _value.Format());
      TableData_Droppool& pool = pools.Edit(place->second);
      pool.RewardList.push_back(_value);
      pool.PercentList.push_back(1);
    }
  }

  void AddBundle(const TableData_Rewardlist& _row) {
    TableDataCustom_RewardBundle bundle{_row.ID, ToItems(_row.ID, _row.RewardList, _row.PercentList)};
    for (TableDataCustom_RewardItem& item : bundle.Items) {
      if (item.Value.type != WealthType::DropPool) continue;
      const auto pool = poolItems.find(item.Value.id);
      if (pool == poolItems.end())
        throw BadInput("reward list " + std::to_string(_row.ID) + " names the unknown drop pool " + std::to_string(item.Value.id));
      item.SubItems = pool->second;
    }
    bundles.push_back(std::move(bundle));
  }

  ::RowList<TableData_Droppool>& pools;
  RowIndex<TableData_Droppool> poolById;
  std::unordered_map<int32_t, size_t> poolRows;
  std::unordered_map<int32_t, std::shared_ptr<const Items>> poolItems;
  std::vector<TableDataCustom_RewardBundle> bundles;
  std::unordered_map<int32_t, const TableDataCustom_RewardBundle*> bundleById;
};
const IndexStep<RewardIndex> index("rewards");
}

namespace TableManager {
const std::vector<TableDataCustom_RewardBundle>& RewardList::GetRewardDataList() { return index->bundles; }
const TableDataCustom_RewardBundle* RewardList::GetRewardData(int32_t _rewardID) {
  const auto found = index->bundleById.find(_rewardID);
  return found == index->bundleById.end() ? nullptr : found->second;
}
std::vector<const TableDataCustom_RewardBundle*> RewardList::GetRewardDatas(const List<int32_t>& _rewardIDs) {
  std::vector<const TableDataCustom_RewardBundle*> bundles;
  for (int32_t id : _rewardIDs)
    if (const TableDataCustom_RewardBundle* bundle = GetRewardData(id)) bundles.push_back(bundle);
  return bundles;
}

const ::RowList<TableData_Droppool>& DropPool::GetDropPoolList() { return index->pools; }
RowPtr<TableData_Droppool> DropPool::GetDropPool(int32_t _id) { return index->poolById.Find(_id); }
}
