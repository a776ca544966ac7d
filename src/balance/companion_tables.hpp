#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// How companions grow: levels, awakening, gifts, friendship. Stat columns are named after the stat that they raise.
namespace TableData {
RECORD(TableData_Companionawaken, Record,
  (int32_t, Awaken) (int32_t, MaxLevel) (int32_t, CompanionAwakenNeedGoods) (std::string, SkillLevelUp));
RECORD(TableData_Companionawakengrow, Record,
  (int32_t, ID) (double, AttackLink) (double, CriticalChance) (double, NormalMonsterDamage) (double, BossDamage) (double, AttackSpeed)
  (double, DefaultSkillDamage) (double, ActiveSkillDamage));
RECORD(TableData_Companiongift, Record,
  (int32_t, ID) (GeneralGradeType, MainGrade) (std::string, Name) (std::string, Desc) (std::string, Icon) (int32_t, IncreaseLovePoint));
RECORD(TableData_Companionlevelgrow, Record,
  (int32_t, ID) (double, Attack) (double, CriticalMultiplier) (double, AttackLink) (double, FireAttack) (double, WaterAttack)
  (double, AirAttack) (double, EarthAttack) (double, MinDamage) (double, MaxDamage));
RECORD(TableData_Companionlove, Record, (int32_t, ID) (int32_t, NeedLovePoint) (StatusType, SetStatus) (double, IncreaseValue));
RECORD(TableData_Companionprofile, Record,
  (int32_t, ID) (int32_t, UnlockProfile) (CompanionProfileType, ProfileType) (std::string, UnlockKey) (std::string, ProfileScript));
RECORD(TableData_Companiontranscendence, Record,
  (StatusType, SetStatus) (int32_t, Index) (StatusType, OpenConditionStatus) (int32_t, OpenConditionValue) (int32_t, MaxStatusLevel)
  (double, StatusIncrease) (int32_t, StatusCurrencyValue) (CurrencyType, RequireCurrency));
RECORD(TableData_Friendshiplevel, Record, (int32_t, ID) (int32_t, TotalLevel) (::StatusType, StatusType) (float, Value));

// Files and their rows.
TABLE(CompanionAwaken, TableData_Companionawaken);
TABLE(CompanionAwakenGrow, TableData_Companionawakengrow);
TABLE(CompanionGift, TableData_Companiongift);
TABLE(CompanionLevelGrow, TableData_Companionlevelgrow);
TABLE(CompanionLove, TableData_Companionlove);
TABLE(CompanionProfile, TableData_Companionprofile);
TABLE(CompanionSetting, TableData_Setting);
TABLE(CompanionTranscendence, TableData_Companiontranscendence);
TABLE(FriendshipLevel, TableData_Friendshiplevel);
}

using TableData::TableData_Companionawaken;
using TableData::TableData_Companionawakengrow;
using TableData::TableData_Companiongift;
using TableData::TableData_Companionlevelgrow;
using TableData::TableData_Companionlove;
using TableData::TableData_Companionprofile;
using TableData::TableData_Companiontranscendence;
using TableData::TableData_Friendshiplevel;
