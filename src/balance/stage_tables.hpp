#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Stages, trials and the groups of monsters that come. A level text is "grade,level".
namespace TableData {
RECORD(TableData_Monsterlevel, Record, (int32_t, ID) (float, AttackMultiplier) (float, AttackMultiplier_2));
RECORD(TableData_Monsterspawngroup, Record, (int32_t, ID) (List<int32_t>, MonsterList) (List<int32_t>, CountList));
RECORD(TableData_Stage, Record,
  (int32_t, ID) (int32_t, Chapter) (int32_t, Number) (std::string, BackGround) (List<int32_t>, MonsterSpawnGroup)
  (int32_t, MonsterMaxCount) (std::string, Level) (float, HealthPointMultiplier) (float, AttackMultiplier) (List<int32_t>, KillReward)
  (List<int32_t>, KillReward_A));
RECORD(TableData_Trial, Record,
  (int32_t, ID) (int32_t, Chapter) (int32_t, Number) (std::string, BackGround) (List<int32_t>, MonsterSpawnGroup)
  (int32_t, MonsterMaxCount) (int32_t, Killcount) (std::string, Level) (float, HealthPointMultiplier) (float, AttackMultiplier)
  (List<int32_t>, KillReward) (List<int32_t>, ClearReward) (std::string, RecommendCombatPower));

// Files and their rows.
TABLE(MonsterLevel, TableData_Monsterlevel);
TABLE(MonsterSpawnGroup, TableData_Monsterspawngroup);
TABLE(Stage, TableData_Stage);
TABLE(StageFieldSetting, TableData_Setting);
TABLE(Trial, TableData_Trial);
TABLE(TrialFieldSetting, TableData_Setting);
}

using TableData::TableData_Monsterlevel;
using TableData::TableData_Monsterspawngroup;
using TableData::TableData_Stage;
using TableData::TableData_Trial;
