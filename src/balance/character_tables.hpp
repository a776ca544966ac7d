#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Hero, companions, monsters, and the hero's styles of fighting.
namespace TableData {
RECORD(TableData_Areabase, Record, (int32_t, ID) (std::string, Name));
RECORD(TableData_Battlestyle, Record,
  (int32_t, ID) (::StyleType, StyleType) (std::string, Icon_Small) (std::string, Icon_Medium) (std::string, Frame)
  (std::string, DefaultSkills) (std::string, ActiveSkills) (std::string, Idle_Animation) (std::string, Walk_Animation)
  (std::string, Die_Animation) (std::string, Hit_Animation));
RECORD(TableData_Character, Record,
  (int32_t, ID) (std::string, Name) (std::string, SkeletonName) (std::string, Icon) (::UnitType, UnitType) (double, CriticalChance)
  (double, CriticalMultiplier) (double, MinDamage) (double, MaxDamage) (double, MoveSpeed) (std::string, DefaultSkills)
  (std::string, ActiveSkills) (float, MoveTargetSearchRange) (std::string, Idle_Animation) (std::string, Walk_Animation)
  (std::string, Die_Animation) (std::string, CC_Animation) (std::string, Hit_Animation) (float, MovePosition_Regist) (bool, Hit_Regist));
RECORD(TableData_Monstercharacter, TableData_Character,
  (std::string, PrefabName) (float, PatrolArea) (std::string, PatrolCycle) (AreaType, SizeType) (float, SizeX) (float, SizeY)
  (float, KnockBack_Resist) (std::string, Other_Flags));
RECORD(TableData_Playercharacter, TableData_Character,
  (std::string, Desc) (std::string, IllustSkeletonName) (std::string, CutSceneAnimationName) (GeneralGradeType, Grade)
  (ElementType, Element) (UnitClassType, Class) (int32_t, Attack) (int32_t, MaxHealthPoint) (int32_t, EnemyKillHealing)
  (std::string, PassiveSkills) (float, KnockBack_Regist) (CurrencyType, CompanionLevelUpGoods) (int64_t, CompanionMaxLevelGoods)
  (bool, Enable));
RECORD(TableData_Elementbasic, Record,
  (::ElementType, ElementType) (std::string, Name) (std::string, Icon) (std::string, ListIcon) (std::string, CoverSprite)
  (std::string, SlotSprite) (std::string, InfomationSprite));
RECORD(TableData_Unitclassbasic, Record, (UnitClassType, ClassType) (std::string, Name) (std::string, Icon) (std::string, ListIcon));

// Files and their rows.
TABLE(AreaBase, TableData_Areabase);
TABLE(BattleSetting, TableData_Setting);
TABLE(BattleStyle, TableData_Battlestyle);
TABLE(MonsterCharacter, TableData_Monstercharacter);
TABLE(PlayerCharacter, TableData_Playercharacter);
TABLE(ElementBasic, TableData_Elementbasic);
TABLE(UnitClassBasic, TableData_Unitclassbasic);
}

using TableData::TableData_Areabase;
using TableData::TableData_Battlestyle;
using TableData::TableData_Elementbasic;
using TableData::TableData_Monstercharacter;
using TableData::TableData_Playercharacter;
using TableData::TableData_Unitclassbasic;
