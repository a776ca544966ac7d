#include "balance/index/skins.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"

namespace {
struct SkinIndex {
  explicit SkinIndex(TableGroup& _tables)
      : skins(_tables[TableData::SkinBasicTable]),
        proficiencies(_tables[TableData::ProficiencyBasicTable]),
        settings(_tables[TableData::ProficiencySettingTable]),
        signs(_tables[TableData::ConstellationBaseTable], &TableData_Constellationbase::Type),
        signsById(_tables[TableData::ConstellationBaseTable], &TableData_Constellationbase::ID),
        stars(_tables[TableData::ConstellationDetailTable], &TableData_Constellationdetail::Type,
              &TableData_Constellationdetail::PointNumber),
        starLists(_tables[TableData::ConstellationDetailTable], &TableData_Constellationdetail::Type) {
    skins.SortDownBy(&TableData_Skinbasic::Grade);
    skinById = RowIndex<TableData_Skinbasic>(skins, &TableData_Skinbasic::ID);
    skinsByType = RowGroups<TableData_Skinbasic>(skins, &TableData_Skinbasic::Type);
    for (const TableData_Skinholdstatus& row : _tables[TableData::SkinHoldStatusTable])
      if (!holdStats.emplace(row.ID, StatsOf(row)).second) throw BadInput("two rows for the stats of skin " + std::to_string(row.ID));
    proficiencies.SortBy(&TableData_Proficiencybasic::Order);
    proficiencyById = RowIndex<TableData_Proficiencybasic>(proficiencies, &TableData_Proficiencybasic::ID);
    proficienciesByType = RowGroups<TableData_Proficiencybasic>(proficiencies, &TableData_Proficiencybasic::Type);
    starLists.SortDownBy(&TableData_Constellationdetail::PointNumber);
    RequireLevels(settings, ProficiencySettingType::ProficiencyMaxLevel);
  }

  double LevelRatio(ProficiencySettingType _start, int32_t _step) const {
    return Ramp(settings.Double(_start), settings.Int(ProficiencySettingType::ProficiencyMaxLevel), _step);
  }

  RowList<TableData_Skinbasic> skins;
  RowIndex<TableData_Skinbasic> skinById;
  RowGroups<TableData_Skinbasic> skinsByType;
  std::unordered_map<int32_t, StatList> holdStats;
  RowList<TableData_Proficiencybasic> proficiencies;
  RowIndex<TableData_Proficiencybasic> proficiencyById;
  RowGroups<TableData_Proficiencybasic> proficienciesByType;
  Settings<ProficiencySettingType> settings;
  RowIndex<TableData_Constellationbase> signs, signsById;
  RowIndex<TableData_Constellationdetail> stars;
  RowGroups<TableData_Constellationdetail> starLists;
};
const IndexStep<SkinIndex> index("skins");
}

namespace TableManager {
const RowList<TableData_Skinbasic>& Skin::GetSkinBasicList() { return index->skins; }
const RowList<TableData_Skinbasic>& Skin::GetSkinBasicListWithType(SkinType _type) { return index->skinsByType.Find(_type); }
RowPtr<TableData_Skinbasic> Skin::GetSkinBasicWithID(int32_t _id) { return index->skinById.Find(_id); }
const StatList& Skin::GetSkinHoldStatusList(int32_t _id) { return FindOrNone(index->holdStats, _id); }

const RowList<TableData_Proficiencybasic>& Proficiency::GetProficiencyBasicList() { return index->proficiencies; }
RowPtr<TableData_Proficiencybasic> Proficiency::GetProficiencyWithID(int32_t _id) { return index->proficiencyById.Find(_id); }
const RowList<TableData_Proficiencybasic>& Proficiency::GetProficiencyListWithType(ProficiencyType _type) {
  return index->proficienciesByType.Find(_type);
}
const std::string& Proficiency::GetProficiencySettingValue(ProficiencySettingType _type) { return index->settings.Text(_type); }
int32_t Proficiency::GetProficiencySettingValueInt(ProficiencySettingType _type) { return index->settings.Int(_type); }
double Proficiency::GetProficiencySettingValueDouble(ProficiencySettingType _type) { return index->settings.Double(_type); }
BigInteger Proficiency::GetUpgradeCost(const TableData_Proficiencybasic& _table, int32_t _level, int32_t _offset) {
  return WholePrice(index->LevelRatio(ProficiencySettingType::ProficiencyLevelCostBasic, _level + _offset + 1), _table.LevelUpGoodsCount);
}
std::pair<StatusType, BigInteger> Proficiency::GetStatusBasicBiginteger(const TableData_Proficiencybasic& _table, int32_t _level,
                                                                        int32_t _offset) {
  const double ratio = index->LevelRatio(ProficiencySettingType::ProficiencyLevelStatusBasic, _level + _offset);
  return {_table.Status, WholePrice(ratio, static_cast<double>(_table.MaxStatusValue_BigInteger.ToInt64()))};
}
std::pair<StatusType, double> Proficiency::GetStatusBasicDouble(const TableData_Proficiencybasic& _table, int32_t _level, int32_t _offset) {
  return {_table.Status,
          _table.MaxStatusValue_Double * index->LevelRatio(ProficiencySettingType::ProficiencyLevelStatusBasic, _level + _offset)};
}

const RowList<TableData_Constellationbase>& Constellation::GetConstellationBaseList() {
  return Tables()[TableData::ConstellationBaseTable];
}
RowPtr<TableData_Constellationbase> Constellation::GetConstellationBase(ConstellationType _type) { return index->signs.Find(_type); }
RowPtr<TableData_Constellationbase> Constellation::GetConstellationBaseWithID(int32_t _tableid) { return index->signsById.Find(_tableid); }
const RowList<TableData_Constellationdetail>& Constellation::GetConstellationDetailList(ConstellationType _type) {
  return index->starLists.Find(_type);
}
RowPtr<TableData_Constellationdetail> Constellation::GetConstellationDetailWithPointNumber(ConstellationType _type, int32_t _number) {
  return index->stars.Find(_type, _number);
}
float Constellation::GetEnchantRatio(ConstellationType _type, int32_t _point, int32_t _level) {
  const RowPtr<TableData_Constellationdetail> star = GetConstellationDetailWithPointNumber(_type, _point);
  const int32_t falls = star->EnchantRatioDecreaseTerm > 0 ? _level / star->EnchantRatioDecreaseTerm : 0;
  return star->FirstEnchantRatio - star->EnchantRatioDecrease * static_cast<float>(falls);
}
std::pair<StatusType, double> Constellation::GetConstellationStatus(ConstellationType _type, int32_t _point, int32_t _level) {
  const RowPtr<TableData_Constellationdetail> star = GetConstellationDetailWithPointNumber(_type, _point);
  return {star->StatusType, star->Value * _level};
}
int32_t Constellation::GetConstellationMaxLevel(ConstellationType _type, int32_t _point) {
  return GetConstellationDetailWithPointNumber(_type, _point)->MaxLevel;
}
int32_t Constellation::GetTotalConstellationStar() { return static_cast<int32_t>(index->stars.size()); }
}
