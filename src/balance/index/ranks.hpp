#pragma once
#include "balance/index/row_index.hpp"
#include "balance/ranking_tables.hpp"

using RankTier = std::pair<RankTierType, int32_t>;  // a tier and its step

namespace TableManager::Rank {
RowPtr<TableData_Rank> GetRankWithContentType(ContentsType _type);
const std::string& GetRankSettingValue(TableRankSettingType _type);
int32_t GetRankSettingValueInt(TableRankSettingType _type);
double GetRankSettingValueTimeSpan(TableRankSettingType _type);  // seconds; without end for none
RowPtr<TableData_Ranktierbase> GetRankTier(RankTierType _tier, int32_t _subIndex);
const RowList<TableData_Bossbattlerank>& GetContentsRankList(ContentsType _contents);  // only the world boss has ranks and grades
const RowList<TableData_Bossbattlegrade>& GetContentsGradeList(ContentsType _contents);
RankTier GetCurrentScoreRankTierType(ContentsType _contents, const BigInteger& _current);
const RowList<TableData_Pvpgrade>& GetPvpGradeList();
RowPtr<TableData_Pvpgrade> GetPvpGrade(RankTierType _tier, int32_t _subIndex);
RankTier GetCurrentScoreRankTierPvpType(int32_t _rank, const BigInteger& _current);  // points count, and for the top grades the place
}

namespace TableManager::PVP {
const std::string& GetSettingValue(PVPSettingType _type);
int64_t GetSettingValueLong(PVPSettingType _type);
double GetSettingValueDouble(PVPSettingType _type);
CurrencyType GetTicketChargeCurrencyType();
}
