#pragma once
#include "balance/character_tables.hpp"
#include "balance/index/row_index.hpp"
#include "balance/index/stat_list.hpp"
#include "balance/skill_tables.hpp"
#include "base/big_integer.hpp"

namespace TableManager::Skill {
const RowList<TableData_Skillbase>& GetSkillBaseList();
RowPtr<TableData_Skillbase> FindSkillBaseWithID(int32_t _id);
RowPtr<TableData_Skillbase> FindSkillBaseWithSyncToolID(int32_t _id);  // by its timeline
RowPtr<TableData_Skilldetail> FindSkillDetailWithID(int32_t _id);
const std::vector<float>& FindSkillBaseDetailIDs(int32_t _id);  // not ids, but how strong each of its details is, in percent
RowPtr<TableData_Groundeffectbase> FindGroundEffectBaseWithID(int32_t _id);
RowPtr<TableData_Durationeffect> FindDurationEffectWithID(int32_t _id);
RowPtr<TableData_Hiteffectlist> FindHitEffectWithID(int32_t _id);

const RowList<TableData_Battlestyle>& GetBattleStyleList();
RowPtr<TableData_Battlestyle> GetBattleStyle(StyleType _style);
const RowList<TableData_Skillbase>& GetSkillBaseListWithStyleType_Active(StyleType _style);
const RowList<TableData_Skillbase>& GetSkillBaseListWithStyleType_Default(StyleType _style);
StyleType GetSkillStyleType(int32_t _id);
SkillType GetUseSkillType(int32_t _id);

const RowList<TableData_Skillawaken>& GetSkillAwakenList();
RowPtr<TableData_Skillawaken> GetSkillAwaken(int32_t _awakeLevel);
RowPtr<TableData_Skillholdstatus> GetSkillHoldStatus(int32_t _skillID);
const StatList& GetSkillHoldStatusValueList(int32_t _skillID);

int32_t GetParseSkillGrowSettingInt(SkillGrowSettingType _eType);
double GetParseSkillGrowSettingDouble(SkillGrowSettingType _eType);
BigInteger GetSkillLevelCost(int32_t _skillID, int32_t _level, int32_t _offset);  // from level + offset to the next
}
