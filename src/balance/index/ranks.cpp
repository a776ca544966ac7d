#include "balance/index/ranks.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/settings.hpp"
#include "base/date_time.hpp"

#include <limits>

namespace {
struct RankIndex {
  explicit RankIndex(TableGroup& _tables)
      : ranks(_tables[TableData::RankTable], &TableData_Rank::ContentsType),
        settings(_tables[TableData::RankSettingTable]),
        tiers(_tables[TableData::RankTierBaseTable], &TableData_Ranktierbase::Name, &TableData_Ranktierbase::SubIndex),
        pvpGrades(_tables[TableData::PVPGradeTable], &TableData_Pvpgrade::MainRanking, &TableData_Pvpgrade::SbuRanking),
        pvpSettings(_tables[TableData::PVPSettingTable]) {}

  RowIndex<TableData_Rank> ranks;
  Settings<TableRankSettingType> settings;
  RowIndex<TableData_Ranktierbase> tiers;
  RowIndex<TableData_Pvpgrade> pvpGrades;
  Settings<PVPSettingType> pvpSettings;
};
const IndexStep<RankIndex> index("ranks");

template <class Row>
const RowList<Row>& OfWorldBoss(ContentsType _contents, const RowList<Row>& _rows) {
  static const RowList<Row> none;
  return _contents == ContentsType::BossBattle ? _rows : none;
}

// Rows stand in ascending order, so the last one that fits is the best.
template <class Row>
RankTier Best(const RowList<Row>& _rows, const std::function<bool(const Row&)>& _fits) {
  for (size_t place = _rows.size(); place-- > 0;)
    if (_fits(_rows[place])) return {_rows[place].MainRanking, _rows[place].SbuRanking};
  return {};
}
}

namespace TableManager {
RowPtr<TableData_Rank> Rank::GetRankWithContentType(ContentsType _type) { return index->ranks.Find(_type); }
const std::string& Rank::GetRankSettingValue(TableRankSettingType _type) { return index->settings.Text(_type); }
int32_t Rank::GetRankSettingValueInt(TableRankSettingType _type) { return index->settings.Int(_type); }
double Rank::GetRankSettingValueTimeSpan(TableRankSettingType _type) {
  return ParseTimeSpan(GetRankSettingValue(_type)).value_or(std::numeric_limits<double>::infinity());
}
RowPtr<TableData_Ranktierbase> Rank::GetRankTier(RankTierType _tier, int32_t _subIndex) { return index->tiers.Find(_tier, _subIndex); }
const RowList<TableData_Bossbattlerank>& Rank::GetContentsRankList(ContentsType _contents) {
  return OfWorldBoss(_contents, Tables()[TableData::BossBattleRankTable]);
}
const RowList<TableData_Bossbattlegrade>& Rank::GetContentsGradeList(ContentsType _contents) {
  return OfWorldBoss(_contents, Tables()[TableData::BossBattleGradeTable]);
}
RankTier Rank::GetCurrentScoreRankTierType(ContentsType _contents, const BigInteger& _current) {
  return Best<TableData_Bossbattlegrade>(GetContentsGradeList(_contents),
                                         [&](const auto& _row) { return _row.PointCondition <= _current; });
}
const RowList<TableData_Pvpgrade>& Rank::GetPvpGradeList() { return Tables()[TableData::PVPGradeTable]; }
RowPtr<TableData_Pvpgrade> Rank::GetPvpGrade(RankTierType _tier, int32_t _subIndex) { return index->pvpGrades.Find(_tier, _subIndex); }
RankTier Rank::GetCurrentScoreRankTierPvpType(int32_t _rank, const BigInteger& _current) {
  return Best<TableData_Pvpgrade>(GetPvpGradeList(), [&](const auto& _row) {
    return _row.PointCondition <= _current && (_row.RankingCondition == 0 || _row.RankingCondition >= _rank);
  });
}

const std::string& PVP::GetSettingValue(PVPSettingType _type) { return index->pvpSettings.Text(_type); }
int64_t PVP::GetSettingValueLong(PVPSettingType _type) { return index->pvpSettings.Long(_type); }
double PVP::GetSettingValueDouble(PVPSettingType _type) { return index->pvpSettings.Double(_type); }
CurrencyType PVP::GetTicketChargeCurrencyType() {
  return index->pvpSettings.Member<CurrencyType>(PVPSettingType::PVPTicketChargeCurrencyType);
}
}
