#include "growth/rules/stat_values.hpp"

#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/status.hpp"
#include "balance/index/table_manager.hpp"
#include "base/numbers.hpp"
#include "base/utils_battle.hpp"

namespace CalculateManager {

namespace Tables = TableManager;

namespace {

// A stat without levels has its whole value.
double Ratio(double _start, int32_t _count, int64_t _step) { return _count > 0 ? Ramp(_start, _count, static_cast<double>(_step)) : 1; }

BigInteger Scaled(double _value, double _ratio) { return UtilsBattle::Mult(TableUtils::FloorToLong(_value, 2), _ratio); }

// The section of a trained stat that this level falls into, and how far into it.
std::pair<RowPtr<TableData_Detailstatusgrowth>, int64_t> SectionOf(StatusType _type, int64_t _level) {
  const int64_t level = Tables::Status::GetMaxStatusLevel(_type, _level);
  for (const TableData_Detailstatusgrowth& row : Tables::Status::GetCharacterStatusDetailList(_type))
    if (row.StatusLevelSectionMin <= level) return {&row, level - row.StatusLevelSectionMin};
  return {};
}

}

BigInteger Status::GetCurrentStatusRealizeValueBigInteger(StatusType _eType, int64_t _level) {
  const auto [row, levels] = SectionOf(_eType, _level);
  return row ? levels * row->StatusIncreaseValue_BigInteger + row->StatusIncreaseValue_TotalBigInteger : 0;
}
double Status::GetCurrentStatusRealizeValueDouble(StatusType _eType, int64_t _level) {
  const auto [row, levels] = SectionOf(_eType, _level);
  return row ? row->StatusIncreaseValue_TotalDouble + row->StatusIncreaseValue_Double * static_cast<double>(levels) : 0;
}

double Skill::GetSkillHoldStatusRatio(int64_t _awake, int32_t _offset) {
  using enum SkillGrowSettingType;
  return Ratio(Tables::Skill::GetParseSkillGrowSettingDouble(SkillHoldStatusBasic),
               Tables::Skill::GetParseSkillGrowSettingInt(SkillMaxAwaken), _awake + _offset);
}
double Skill::GetSkillHoldStatusRatioDifference(int64_t _awake, int32_t _offset) {
  return GetSkillHoldStatusRatio(_awake, _offset) -
         Tables::Skill::GetParseSkillGrowSettingDouble(SkillGrowSettingType::SkillHoldStatusBasic);
}
double Skill::GetSkillEffectRatio(int64_t _level, int32_t _offset) {
  using enum SkillGrowSettingType;
  return Ratio(Tables::Skill::GetParseSkillGrowSettingDouble(SkillSentenceEffectBasic),
               Tables::Skill::GetParseSkillGrowSettingInt(SkillMaxLevel), _level + _offset);
}

double Relic::GetRelicsHoldStatusRatio(int32_t _tableid, int64_t _lv, int32_t _offset) {
  return Ratio(Tables::Relic::GetRelicSettingValue_Double(RelicSettingType::RelicsHoldStatusBasic),
               Tables::Relic::GetRelicWithID(_tableid)->MaxLevel, _lv + _offset);
}
BigInteger Relic::GetRelicValueBigInteger(int32_t _tableid, int64_t _lv, int32_t _offset) {
  return Scaled(Tables::Relic::GetRelicWithID(_tableid)->StatusValue, GetRelicsHoldStatusRatio(_tableid, _lv, _offset));
}
double Relic::GetRelicValueDouble(int32_t _tableid, int64_t _lv, int32_t _offset) {
  return Tables::Relic::GetRelicWithID(_tableid)->StatusValue * GetRelicsHoldStatusRatio(_tableid, _lv, _offset);
}

static double JewelLevelRatio(int64_t _level) {
  using enum JewelSettingType;
  return Ratio(Tables::Jewel::GetJewelSettingValue_Double(JewelLevelStatusBasic), Tables::Jewel::GetJewelSettingValue_Int(JewelMaxLevel),
               _level);
}
static double JewelRankRatio(int64_t _rank) {
  using enum JewelSettingType;
  return Ratio(Tables::Jewel::GetJewelSettingValue_Double(JewelRankStatusBasic), Tables::Jewel::GetJewelSettingValue_Int(JewelMaxRank),
               _rank);
}
BigInteger Jewel::GetJewelValueBigInteger(int32_t _tableid, int64_t _level, int64_t _rank, int64_t _offset_level, int64_t _offset_rank) {
  const auto& row = *Tables::Jewel::GetJewelWithID(_tableid);
  return Scaled(row.LevelStatusValue, JewelLevelRatio(_level + _offset_level)) +
         Scaled(row.RankStatusValue, JewelRankRatio(_rank + _offset_rank));
}
double Jewel::GetJewelValueDouble(int32_t _tableid, int64_t _level, int64_t _rank, int64_t _offset_level, int64_t _offset_rank) {
  const auto& row = *Tables::Jewel::GetJewelWithID(_tableid);
  return row.RankStatusValue * JewelRankRatio(_rank + _offset_rank) + row.LevelStatusValue * JewelLevelRatio(_level + _offset_level);
}

static double EquipmentRatio(EquipmentSettingType _basic, EquipmentSettingType _count, int64_t _step) {
  return Ratio(Tables::Equipment::GetParseEquipmentSettingDouble(_basic), Tables::Equipment::GetParseEquipmentSettingInt(_count), _step);
}
double Equipment::GetEquipmentEquipStatusRatio(int64_t _level, int64_t _offset) {
  return EquipmentRatio(EquipmentSettingType::EquipmentEquipStatusBasic, EquipmentSettingType::EquipmentMaxLevel, _level + _offset);
}
double Equipment::GetEquipmentHoldStatusRatio(int64_t _level, int64_t _offset) {
  return EquipmentRatio(EquipmentSettingType::EquipmentHoldStatusBasic, EquipmentSettingType::EquipmentMaxLevel, _level + _offset);
}
double Equipment::GetEquipmentAwakenStatusRatio(int64_t _awaken, int64_t _offset) {
  return EquipmentRatio(EquipmentSettingType::EquipmentAwakenStatusBasic, EquipmentSettingType::EquipmentMaxAwaken, _awaken + _offset);
}

static double OverleapRatio(const TableData_Overleapstatus& _row, int32_t _level) {
  using enum OverleapSettingType;
  return Ratio(Tables::Overleap::GetOverleapSettingValue_Double(OverleapStatusBasic),
               Tables::Overleap::GetOverleapSettingValue_Int(OverleapMaxLevel), _level < _row.OverleapLevel ? 0 : _level);
}
BigInteger Overleap::GetOverleapStatusValueBigInteger(StatusType _status, int32_t _overleap_level, int32_t _offset_level) {
  const auto& row = *Tables::Overleap::GetOverleapStatusWithStatusType(_status);
  return Scaled(row.MaxValue, OverleapRatio(row, _overleap_level + _offset_level));
}
double Overleap::GetOverleapStatusValueDouble(StatusType _status, int32_t _overleap_level, int32_t _offset_level) {
  const auto& row = *Tables::Overleap::GetOverleapStatusWithStatusType(_status);
  return row.MaxValue * OverleapRatio(row, _overleap_level + _offset_level);
}

// The whole way of a stat: all levels from the overleap level that opens it to the last one.
static double EnchantRatio(const TableData_Enchantstatus& _row, int64_t _level) {
  using enum OverleapSettingType;
  return Ratio(Tables::Overleap::GetOverleapSettingValue_Double(EnchantStatusBasic),
               _row.EnchantMaxLevel * (Tables::Overleap::GetOverleapSettingValue_Int(OverleapMaxLevel) - _row.OverleapLevel), _level);
}
BigInteger Overleap::GetEnchantStatusValueBigInteger(StatusType _status, int64_t _status_total_level, int32_t _offset_level) {
  const auto& row = *Tables::Overleap::GetEnchantStatusWithStatusType(_status);
  return Scaled(row.MaxValue, EnchantRatio(row, _status_total_level + _offset_level));
}
double Overleap::GetEnchantStatusValueDouble(StatusType _status, int64_t _status_total_level, int32_t _offset_level) {
  const auto& row = *Tables::Overleap::GetEnchantStatusWithStatusType(_status);
  return row.MaxValue * EnchantRatio(row, _status_total_level + _offset_level);
}

static double AwakePowerRatio(int64_t _level) {
  using enum OverleapSettingType;
  return Ratio(Tables::Overleap::GetOverleapSettingValue_Double(AwakenPowerOptionBasic),
               Tables::Overleap::GetOverleapSettingValue_Int(AwakenPowerOptionMaxLevel), _level);
}
BigInteger AwakePower::GetAwakePowerStatusValueBigInteger(int32_t _tableid, int64_t _level, int64_t _offset) {
  return Scaled(Tables::Overleap::GetAwakenPowerOptionWithID(_tableid)->ValueMax, AwakePowerRatio(_level + _offset));
}
double AwakePower::GetAwakePowerStatusValueDouble(int32_t _tableid, int64_t _level, int64_t _offset) {
  return Tables::Overleap::GetAwakenPowerOptionWithID(_tableid)->ValueMax * AwakePowerRatio(_level + _offset);
}

double Companion::GetLevelStatusBasicRatio(int64_t _level, int32_t _offset) {
  using enum CompanionSettingType;
  return Ratio(Tables::Companion::GetSettingValueDouble(CompanionLevelStatusBasic),
               Tables::Companion::GetSettingValueInt(CompanionMaxLevel), _level + _offset);
}
double Companion::GetAwakenStatusBasicRatio(int64_t _awake, int32_t _offset) {
  using enum CompanionSettingType;
  return Ratio(Tables::Companion::GetSettingValueDouble(CompanionAwakenStatusBasic),
               Tables::Companion::GetSettingValueInt(CompanionMaxAwaken), _awake + _offset);
}

}
