#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "base/big_integer.hpp"

// Grades, ranks and their rewards, for duels, the world boss and the boards.
namespace TableData {
RECORD(TableData_Pvpdummyplayer, Record, (int32_t, ID) (List<std::string>, DummyID));
RECORD(TableData_Bossbattlegrade, Record,
  (int32_t, ID) (RankTierType, MainRanking) (int32_t, SbuRanking) (BigInteger, PointCondition) (std::string, DailyRewardPostTitle)
  (std::string, DailyRewardPostContext) (List<int32_t>, DailyReward));
RECORD(TableData_Bossbattlerank, Record,
  (int32_t, index) (RankingConditionType, RankingCondition) (int32_t, RankBaseValueMin) (int32_t, RankBaseValueMax)
  (std::string, ResetRewardPostTitle) (std::string, ResetRewardPostContext) (List<int32_t>, ResetRewardID));
RECORD(TableData_Pvpgrade, Record,
  (int32_t, ID) (RankTierType, MainRanking) (int32_t, SbuRanking) (int32_t, PointCondition) (int32_t, RankingCondition)
  (std::string, ResetRewardPostTitle) (std::string, ResetRewardPostContext) (List<int32_t>, ResetRewardID));
RECORD(TableData_Rank, Record,
  (int32_t, index) (std::string, Name) (::ContentsType, ContentsType) (::RankPointType, RankPointType) (bool, RankReset)
  (std::string, RankPointIcon) (std::string, RankLocalizeKey) (DurationType, RankResetCycle) (std::string, RewardMailTitle)
  (std::string, RewardMailDesc));
RECORD(TableData_Ranktierbase, Record, (RankTierType, Name) (int32_t, SubIndex) (std::string, SmallIcon) (std::string, BigIcon));

// Files and their rows.
TABLE(PVPFieldSetting, TableData_Setting);
TABLE(PVPDummyPlayer, TableData_Pvpdummyplayer);
TABLE(PVPSetting, TableData_Setting);
TABLE(BossBattleGrade, TableData_Bossbattlegrade);
TABLE(BossBattleRank, TableData_Bossbattlerank);
TABLE(PVPGrade, TableData_Pvpgrade);
TABLE(Rank, TableData_Rank);
TABLE(RankSetting, TableData_Setting);
TABLE(RankTierBase, TableData_Ranktierbase);
}

using TableData::TableData_Bossbattlegrade;
using TableData::TableData_Bossbattlerank;
using TableData::TableData_Pvpdummyplayer;
using TableData::TableData_Pvpgrade;
using TableData::TableData_Rank;
using TableData::TableData_Ranktierbase;
