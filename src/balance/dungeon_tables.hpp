#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Dungeons, the world boss and the season.
namespace TableData {
RECORD(TableData_Bossbattle, Record,
  (int32_t, ID) (List<int32_t>, MonsterSpawnGroup) (std::string, Level) (float, AttackMultiplier) (std::string, RecommendBattlePower)
  (std::string, BossSkillPattern) (float, BossMaxGroggy) (float, BossGroggyTime) (std::string, BossGroggyBuff_PC)
  (std::string, BossGroggyBuff_Boss) (float, PointRatio));
RECORD(TableData_Companiondungeonreward, Record, (int32_t, CompanionID) (List<int32_t>, RewardID));
RECORD(TableData_Floor, Record,
  (int32_t, ID) (std::string, BackGround) (List<int32_t>, MonsterSpawnGroup) (std::string, Level) (List<int32_t>, ClearReward));
RECORD(TableData_Dungeon, TableData_Floor,
  (float, HealthPointMultiplier) (float, AttackMultiplier) (List<int32_t>, FirstClearReward) (std::string, RecommendCombatPower));
// Behind the monsters of these floors waits a boss. Each kind has the columns of the one before, and some more.
RECORD(TableData_Seasondungeon, TableData_Floor,
  (float, NormalHealthPointMultiplier) (float, NormalAttackMultiplier) (List<int32_t>, BossMonsterSpawnGroup) (std::string, BossLevel)
  (float, BossHealthPointMultiplier) (float, BossAttackMultiplier));
RECORD(TableData_Overleapdungeon, TableData_Seasondungeon, (List<int32_t>, FirstClearReward) (std::string, RecommendCombatPower));
RECORD(TableData_Companiondungeon, TableData_Overleapdungeon, (std::string, BackGroundMusic) (float, CompanionRewardRatio));
RECORD(TableData_Growdungeon, Record,
  (int32_t, ID) (std::string, BackGround) (std::string, BackGroundMusic) (List<int32_t>, MonsterSpawnGroup));
RECORD(TableData_Growdungeonachievements, Record, (int32_t, ID) (List<int32_t>, Reward));
RECORD(TableData_Growdungeonlevel, Record, (int32_t, ID) (std::string, Level));
RECORD(TableData_Seasondungeonbuff, Record,
  (int32_t, ID) (GeneralGradeType, Grade) (std::string, Name) (std::string, Desc) (std::string, Icon) (int32_t, MaxLevel)
  (CurrencyType, CostType) (int32_t, CostMax) (int32_t, PassiveID));
RECORD(TableData_Seasondungeonbufflevel, Record,
  (int32_t, ID) (int32_t, NeedCost) (float, AttackPercent) (float, MaxHealthPointPercent) (int32_t, N) (int32_t, R) (int32_t, SR)
  (int32_t, SSR) (int32_t, UR));
RECORD(TableData_Seasondungeonclear, Record, (int32_t, ID) (std::string, RankingIcon) (float, ClearTime) (int32_t, OpenDungeon));

// Files and their rows.
TABLE(BossBattle, TableData_Bossbattle);
TABLE(BossBattleFieldSetting, TableData_Setting);
TABLE(CompanionDungeon, TableData_Companiondungeon);
TABLE(CompanionDungeonFieldSetting, TableData_Setting);
TABLE(CompanionDungeonReward, TableData_Companiondungeonreward);
TABLE(EquipmentDungeon, TableData_Dungeon);
TABLE(EquipmentDungeonFieldSetting, TableData_Setting);
TABLE(GrowDungeon, TableData_Growdungeon);
TABLE(GrowDungeonFieldSetting, TableData_Setting);
TABLE(GrowDungeonAchievements, TableData_Growdungeonachievements);
TABLE(GrowDungeonLevel, TableData_Growdungeonlevel);
TABLE(JewelDungeon, TableData_Dungeon);
TABLE(JewelDungeonFieldSetting, TableData_Setting);
TABLE(OverleapDungeon, TableData_Overleapdungeon);
TABLE(OverleapDungeonFieldSetting, TableData_Setting);
TABLE(RelicDungeon, TableData_Dungeon);
TABLE(RelicDungeonFieldSetting, TableData_Setting);
TABLE(SeasonDungeon, TableData_Seasondungeon);
TABLE(SeasonDungeonFieldSetting, TableData_Setting);
TABLE(SeasonDungeonBuff, TableData_Seasondungeonbuff);
TABLE(SeasonDungeonBuffLevel, TableData_Seasondungeonbufflevel);
TABLE(SeasonDungeonClear, TableData_Seasondungeonclear);
TABLE(SeasonDungeonSetting, TableData_Setting);
}

using TableData::TableData_Bossbattle;
using TableData::TableData_Companiondungeon;
using TableData::TableData_Companiondungeonreward;
using TableData::TableData_Dungeon;
using TableData::TableData_Growdungeon;
using TableData::TableData_Growdungeonachievements;
using TableData::TableData_Growdungeonlevel;
using TableData::TableData_Overleapdungeon;
using TableData::TableData_Seasondungeon;
using TableData::TableData_Seasondungeonbuff;
using TableData::TableData_Seasondungeonbufflevel;
using TableData::TableData_Seasondungeonclear;
