#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "base/big_integer.hpp"

// Proficiencies, constellations and clothes.
namespace TableData {
RECORD(TableData_Constellationbase, Record,
  (int32_t, ID) (ConstellationType, Type) (std::string, Name) (int32_t, Index) (int32_t, UnlockStarCount) (StatusType, CompleteStatus)
  (double, CompleteStatusValue) (std::string, Icon) (std::string, Foreground) (std::string, Background));
RECORD(TableData_Constellationdetail, Record,
  (ConstellationType, Type) (int32_t, PointNumber) (::StatusType, StatusType) (double, Value) (int32_t, MaxLevel)
  (float, FirstEnchantRatio) (int32_t, EnchantRatioDecreaseTerm) (float, EnchantRatioDecrease) (CurrencyType, EnchantGoods)
  (int64_t, EnchantCost));
RECORD(TableData_Proficiencybasic, Record,
  (int32_t, ID) (int32_t, Order) (ProficiencyType, Type) (List<int32_t>, ItemList) (std::string, Name) (CurrencyType, LevelUpGoods)
  (int32_t, LevelUpGoodsCount) (StatusType, Status) (BigInteger, MaxStatusValue_BigInteger) (double, MaxStatusValue_Double));
RECORD(TableData_Skinbasic, Record,
  (int32_t, ID) (SkinType, Type) (GeneralGradeType, Grade) (std::string, Name) (std::string, Desc) (std::string, Skin)
  (std::string, SkinIcon) (std::string, SkinIcon_Small));
RECORD(TableData_Skinholdstatus, Record,
  (int32_t, ID) (double, AttackPercentPlus_4) (double, MaxHealthPointPercentPlus_4) (double, EnemyKillHealingPercentPlus_4));

// Files and their rows.
TABLE(ConstellationBase, TableData_Constellationbase);
TABLE(ConstellationDetail, TableData_Constellationdetail);
TABLE(ProficiencyBasic, TableData_Proficiencybasic);
TABLE(ProficiencySetting, TableData_Setting);
TABLE(SkinBasic, TableData_Skinbasic);
TABLE(SkinHoldStatus, TableData_Skinholdstatus);
}

using TableData::TableData_Constellationbase;
using TableData::TableData_Constellationdetail;
using TableData::TableData_Proficiencybasic;
using TableData::TableData_Skinbasic;
using TableData::TableData_Skinholdstatus;
