#include "balance/index/skills.hpp"

#include "balance/cells.hpp"
#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"

namespace {
struct SkillIndex {
  explicit SkillIndex(TableGroup& _tables)
      : byId(_tables[TableData::SkillBaseTable], &TableData_Skillbase::ID),
        detailById(_tables[TableData::SkillDetailTable], &TableData_Skilldetail::ID),
        groundById(_tables[TableData::GroundEffectBaseTable], &TableData_Groundeffectbase::ID),
        durationById(_tables[TableData::DurationEffectTable], &TableData_Durationeffect::ID),
        hitById(_tables[TableData::HitEffectListTable], &TableData_Hiteffectlist::ID),
        styles(_tables[TableData::BattleStyleTable], &TableData_Battlestyle::StyleType),
        awakens(_tables[TableData::SkillAwakenTable], &TableData_Skillawaken::AwakenLevel),
        holds(_tables[TableData::SkillHoldStatusTable], &TableData_Skillholdstatus::ID),
        settings(_tables[TableData::SkillGrowSettingTable], AnySettings::Strict) {
    for (const TableData_Skillbase& skill : _tables[TableData::SkillBaseTable]) {
      if (skill.TimeLine != 0) byTimeline.Add(skill.TimeLine, skill);
      for (int32_t id : skill.SkillDetailN)
        if (const RowPtr<TableData_Skilldetail> detail = detailById.Find(id)) powers[skill.ID].push_back(detail->EffectPower * 100);
    }
    for (const TableData_Battlestyle& style : _tables[TableData::BattleStyleTable]) {
      AddSkills(style.ActiveSkills, style.StyleType, SkillType::ActiveSkill, active);
      AddSkills(style.DefaultSkills, style.StyleType, SkillType::DefaultSkill, basic);
    }
    for (const TableData_Skillholdstatus& row : _tables[TableData::SkillHoldStatusTable]) holdStats[row.ID] = StatsOf(row);
    RequireLevels(settings, SkillGrowSettingType::SkillMaxLevel);
  }

  void AddSkills(const std::string& _ids, StyleType _style, SkillType _use, RowGroups<TableData_Skillbase>& _lists) {
    for (int32_t id : Cells::Ids(_ids)) {
      const RowPtr<TableData_Skillbase> skill = byId.Find(id);
      if (!skill) continue;
      _lists.Add(RowKey(_style), *skill);
      if (!uses.emplace(id, std::pair(_style, _use)).second)
        throw BadInput("skill " + std::to_string(id) + " stands in two lists of styles");
    }
  }

  RowIndex<TableData_Skillbase> byId, byTimeline;
  RowIndex<TableData_Skilldetail> detailById;
  RowIndex<TableData_Groundeffectbase> groundById;
  RowIndex<TableData_Durationeffect> durationById;
  RowIndex<TableData_Hiteffectlist> hitById;
  RowIndex<TableData_Battlestyle> styles;
  RowIndex<TableData_Skillawaken> awakens;
  RowIndex<TableData_Skillholdstatus> holds;
  Settings<SkillGrowSettingType> settings;
  RowGroups<TableData_Skillbase> active, basic;
  std::unordered_map<int32_t, std::pair<StyleType, SkillType>> uses;
  std::unordered_map<int32_t, std::vector<float>> powers;
  std::unordered_map<int32_t, StatList> holdStats;
};
const IndexStep<SkillIndex> index("skills");
}

namespace TableManager {
const RowList<TableData_Skillbase>& Skill::GetSkillBaseList() { return Tables()[TableData::SkillBaseTable]; }
RowPtr<TableData_Skillbase> Skill::FindSkillBaseWithID(int32_t _id) { return index->byId.Find(_id); }
RowPtr<TableData_Skillbase> Skill::FindSkillBaseWithSyncToolID(int32_t _id) { return index->byTimeline.Find(_id); }
RowPtr<TableData_Skilldetail> Skill::FindSkillDetailWithID(int32_t _id) { return index->detailById.Find(_id); }
const std::vector<float>& Skill::FindSkillBaseDetailIDs(int32_t _id) { return FindOrNone(index->powers, _id); }
RowPtr<TableData_Groundeffectbase> Skill::FindGroundEffectBaseWithID(int32_t _id) { return index->groundById.Find(_id); }
RowPtr<TableData_Durationeffect> Skill::FindDurationEffectWithID(int32_t _id) { return index->durationById.Find(_id); }
RowPtr<TableData_Hiteffectlist> Skill::FindHitEffectWithID(int32_t _id) { return index->hitById.Find(_id); }

const RowList<TableData_Battlestyle>& Skill::GetBattleStyleList() { return Tables()[TableData::BattleStyleTable]; }
RowPtr<TableData_Battlestyle> Skill::GetBattleStyle(StyleType _style) { return index->styles.Find(_style); }
const RowList<TableData_Skillbase>& Skill::GetSkillBaseListWithStyleType_Active(StyleType _style) { return index->active.Find(_style); }
const RowList<TableData_Skillbase>& Skill::GetSkillBaseListWithStyleType_Default(StyleType _style) { return index->basic.Find(_style); }
StyleType Skill::GetSkillStyleType(int32_t _id) { return FindOrNone(index->uses, _id).first; }
SkillType Skill::GetUseSkillType(int32_t _id) { return FindOrNone(index->uses, _id).second; }

const RowList<TableData_Skillawaken>& Skill::GetSkillAwakenList() { return Tables()[TableData::SkillAwakenTable]; }
RowPtr<TableData_Skillawaken> Skill::GetSkillAwaken(int32_t _awakeLevel) { return index->awakens.Find(_awakeLevel); }
RowPtr<TableData_Skillholdstatus> Skill::GetSkillHoldStatus(int32_t _skillID) { return index->holds.Find(_skillID); }
const StatList& Skill::GetSkillHoldStatusValueList(int32_t _skillID) { return FindOrNone(index->holdStats, _skillID); }

int32_t Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType _eType) { return index->settings.Int(_eType); }
double Skill::GetParseSkillGrowSettingDouble(SkillGrowSettingType _eType) { return index->settings.Double(_eType); }
BigInteger Skill::GetSkillLevelCost(int32_t _skillID, int32_t _level, int32_t _offset) {
  const double ratio = Ramp(index->settings.Double(SkillGrowSettingType::SkillLevelCostBasic),
                            index->settings.Int(SkillGrowSettingType::SkillMaxLevel), _level + _offset + 1);
  return WholePrice(ratio, FindSkillBaseWithID(_skillID)->MaxCost);
}
}
