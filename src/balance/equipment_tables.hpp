#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Equipment. Stat columns are named after the stat that they raise; "_E" counts while worn, "_H" while owned.
namespace TableData {
RECORD(TableData_Equipmentawaken, Record, (int32_t, AwakenLevel) (int32_t, MaxLevel) (int32_t, EquipmentAwakenNeedGoods));
RECORD(TableData_Equipmentawakenstatus, Record,
  (int32_t, ID) (EquipmentType, Type) (GeneralGradeType, MainGrade) (int32_t, SubGrade) (int32_t, Attack_E) (int32_t, MaxHealthPoint_E)
  (int32_t, EnemyKillHealing_E) (float, AttackPercent_E) (float, MaxHealthPointPercent_E) (float, EnemyKillHealingPercent_E)
  (float, CriticalMultiplier_E) (float, ActiveSkillDamage_E) (float, NormalMonsterDamage_E) (int32_t, Attack_H)
  (int32_t, MaxHealthPoint_H) (int32_t, EnemyKillHealing_H) (float, AttackPercent_H) (float, MaxHealthPointPercent_H)
  (float, EnemyKillHealingPercent_H) (float, ActiveSkillDamage_H) (float, CriticalMultiplier_H) (float, NormalMonsterDamage_H));
RECORD(TableData_Equipmentbasic, Record,
  (int32_t, ID) (std::string, Icon) (std::string, Name) (EquipmentCategory, Category) (EquipmentType, Type)
  (GeneralGradeType, MainGrade) (int32_t, SubGrade) (int32_t, NextGrade) (List<int32_t>, DropPool) (int32_t, MaxAwaken)
  (int32_t, ComposeValue) (int32_t, MaxCost) (CurrencyType, CostRequireType) (CurrencyType, DisassembleGainType)
  (int32_t, DisassembleGainCount) (std::string, Skin));
RECORD(TableData_Equipmentequipstatus, Record,
  (int32_t, ID) (EquipmentType, Type) (GeneralGradeType, MainGrade) (int32_t, SubGrade) (int32_t, Attack) (int32_t, MaxHealthPoint)
  (int32_t, EnemyKillHealing) (double, AttackPercent) (double, MaxHealthPointPercent) (double, EnemyKillHealingPercent)
  (double, CriticalChance) (double, CriticalMultiplier) (double, ActiveSkillDamage) (double, DefaultSkillDamage) (double, BossDamage)
  (double, TakeNormalMonsterDamage) (double, AttackSpeed) (double, NormalMonsterDamage) (double, MoveSpeedPercent) (double, Reduction)
  (double, GetExp) (double, GetGold));
RECORD(TableData_Equipmentgrade, Record, (GeneralGradeType, MainGrade) (int32_t, SubGrade));
RECORD(TableData_Equipmentholdstatus, Record,
  (int32_t, ID) (EquipmentType, Type) (GeneralGradeType, MainGrade) (int32_t, SubGrade) (int32_t, Attack) (int32_t, MaxHealthPoint)
  (int32_t, EnemyKillHealing) (double, AttackPercent) (double, MaxHealthPointPercent) (double, EnemyKillHealingPercent)
  (double, ActiveSkillDamage) (double, CriticalMultiplier) (double, NormalMonsterDamage));
RECORD(TableData_Equipmentmaxlevelholdstatus, Record,
  (int32_t, ID) (EquipmentType, Type) (GeneralGradeType, MainGrade) (int32_t, SubGrade) (int32_t, Attack) (int32_t, MaxHealthPoint)
  (int32_t, EnemyKillHealing));
RECORD(TableData_Equipmentspecialholdstatus, Record,
  (int32_t, ID) (int32_t, EquipmentID) (int32_t, SpecialHoldStatusLevel) (int32_t, NeedGoods) (int32_t, PassiveSkill)
  (int32_t, SkillLevel));
RECORD(TableData_Equipmenttype, Record,
  (::EquipmentType, EquipmentType) (std::string, SlotBackground) (ConditionType, OpenConditionType) (int32_t, UnLockLevel));

// Files and their rows.
TABLE(EquipmentAwaken, TableData_Equipmentawaken);
TABLE(EquipmentAwakenStatus, TableData_Equipmentawakenstatus);
TABLE(EquipmentBasic, TableData_Equipmentbasic);
TABLE(EquipmentEquipStatus, TableData_Equipmentequipstatus);
TABLE(EquipmentGrade, TableData_Equipmentgrade);
TABLE(EquipmentHoldStatus, TableData_Equipmentholdstatus);
TABLE(EquipmentMaxLevelHoldStatus, TableData_Equipmentmaxlevelholdstatus);
TABLE(EquipmentSetting, TableData_Setting);
TABLE(EquipmentSpecialHoldStatus, TableData_Equipmentspecialholdstatus);
TABLE(EquipmentType, TableData_Equipmenttype);
}

using TableData::TableData_Equipmentawaken;
using TableData::TableData_Equipmentawakenstatus;
using TableData::TableData_Equipmentbasic;
using TableData::TableData_Equipmentequipstatus;
using TableData::TableData_Equipmentgrade;
using TableData::TableData_Equipmentholdstatus;
using TableData::TableData_Equipmentmaxlevelholdstatus;
using TableData::TableData_Equipmentspecialholdstatus;
using TableData::TableData_Equipmenttype;
