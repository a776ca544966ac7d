#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Jewels and mana stones.
namespace TableData {
RECORD(TableData_Jewel, Record,
  (int32_t, ID) (std::string, Name) (int32_t, Order) (CurrencyType, LevelUpGoods) (int64_t, LevelUpGoodsCount)
  (StatusType, JewelStatus) (double, LevelStatusValue) (double, RankStatusValue));
RECORD(TableData_Jewelrank, Record,
  (int32_t, ID) (std::string, Name) (int32_t, MaxLevel) (CurrencyType, RankUpGoods) (int64_t, RankUpGoodsCount) (float, RankUpRatio)
  (GeneralGradeType, Grade) (std::string, Icon_1) (std::string, Icon_2) (std::string, Icon_3) (std::string, Icon_4)
  (std::string, Icon_5) (std::string, Icon_6) (std::string, Icon_7) (std::string, Icon_8) (std::string, Icon_9));
RECORD(TableData_Manastone, Record,
  (int32_t, ID) (std::string, Icon) (GeneralGradeType, Grade) (List<int32_t>, DropPool) (int32_t, OptionMinCount)
  (int32_t, OptionMaxCount) (int32_t, Attack) (int32_t, MaxHealthPoint) (int32_t, PassiveSkill) (CurrencyType, LevelUpGoods)
  (int64_t, LevelUpCost) (CurrencyType, UniqueLevelUpGoods) (int64_t, UniqueLevelUpCost) (CurrencyType, DismissGoods)
  (int64_t, DismissGoodsCount));
RECORD(TableData_Manastonerandomoption, Record,
  (int32_t, ID) (GeneralGradeType, Grade) (StatusType, Status) (int32_t, GetRatio) (int32_t, ValueMax));

// Files and their rows.
TABLE(Jewel, TableData_Jewel);
TABLE(JewelRank, TableData_Jewelrank);
TABLE(JewelSetting, TableData_Setting);
TABLE(ManaStone, TableData_Manastone);
TABLE(ManaStoneRandomOption, TableData_Manastonerandomoption);
TABLE(ManaStoneSetting, TableData_Setting);
}

using TableData::TableData_Jewel;
using TableData::TableData_Jewelrank;
using TableData::TableData_Manastone;
using TableData::TableData_Manastonerandomoption;
