#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "balance/wealth_value.hpp"

// Weighted lists of rewards. One entry of a list is drawn; an entry that names a drop pool stands for draws from that pool.
namespace TableData {
RECORD(TableData_Droppool, Record,
  (int32_t, ID) (std::string, Desc) (GeneralGradeType, Grade) (std::string, Icon) (std::string, IconSmall)
  (List<WealthValue>, RewardList) (List<int32_t>, PercentList));
RECORD(TableData_Rewardlist, Record, (int32_t, ID) (List<WealthValue>, RewardList) (List<int32_t>, PercentList));

// Files and their rows.
TABLE(DropPool, TableData_Droppool);
TABLE(Reward_CompanionD_FirstClear, TableData_Rewardlist);
TABLE(Reward_CompanionTranscendence, TableData_Rewardlist);
TABLE(Reward_EquipmentD_FirstClear, TableData_Rewardlist);
TABLE(Reward_JewelD_FirstClear, TableData_Rewardlist);
TABLE(Reward_OverleapD_FirstClear, TableData_Rewardlist);
TABLE(Reward_ProficiencyGoods, TableData_Rewardlist);
TABLE(Reward_RelicD_FirstClear, TableData_Rewardlist);
TABLE(RewardCompanionLevel_D, TableData_Rewardlist);
TABLE(RewardGrowDungeonAchievements, TableData_Rewardlist);
TABLE(RewardListBasicStatusLevel_D, TableData_Rewardlist);
TABLE(RewardListBossBattleGrade, TableData_Rewardlist);
TABLE(RewardListBossBattleRank, TableData_Rewardlist);
TABLE(RewardListCommonReroll, TableData_Rewardlist);
TABLE(RewardListCompanion, TableData_Rewardlist);
TABLE(RewardListEquipment_D, TableData_Rewardlist);
TABLE(RewardListEquipmentLevel_D, TableData_Rewardlist);
TABLE(RewardListFragment, TableData_Rewardlist);
TABLE(RewardListGuideQuest, TableData_Rewardlist);
TABLE(RewardListJewelDust, TableData_Rewardlist);
TABLE(RewardListLevelUp, TableData_Rewardlist);
TABLE(RewardListMagicCrystal, TableData_Rewardlist);
TABLE(RewardListQuest, TableData_Rewardlist);
TABLE(RewardListRelicGacha, TableData_Rewardlist);
TABLE(RewardListRoadMap, TableData_Rewardlist);
TABLE(RewardListRoadMapClear, TableData_Rewardlist);
TABLE(RewardListStageEquipment, TableData_Rewardlist);
TABLE(RewardListStageEquipmentLevel, TableData_Rewardlist);
TABLE(RewardListStageExp, TableData_Rewardlist);
TABLE(RewardListStageGold, TableData_Rewardlist);
TABLE(RewardListStageSkillLevel, TableData_Rewardlist);
TABLE(RewardListTest, TableData_Rewardlist);
TABLE(RewardListTrialClear, TableData_Rewardlist);
}

using TableData::TableData_Droppool;
using TableData::TableData_Rewardlist;
