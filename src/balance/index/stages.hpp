#pragma once
#include "balance/index/row_index.hpp"
#include "balance/stage_tables.hpp"
#include "base/battle_random.hpp"
#include "base/big_integer.hpp"

namespace TableManager::Stage {
const RowList<TableData_Stage>& GetStageList();
RowPtr<TableData_Stage> FindStageWithID(int32_t _id);
int32_t FindStageWithChapter(int32_t _id);  // the chapter of this stage, -1 for none
std::vector<int32_t> GetChapterKeyList();
const RowList<TableData_Stage>& FindChapterList(int32_t _chapter);
std::vector<int32_t> GetChapterStageKeyList(int32_t _chapter);
int32_t GetGroupListIndex(const List<int32_t>& _groupList, BattleRandom& _random);  // one of the ids; -1 for an empty list
}

namespace TableManager::Trial {
const RowList<TableData_Trial>& GetTrialList();
RowPtr<TableData_Trial> FindTrialWithID(int32_t _id);
RowPtr<TableData_Trial> FindChapterTrialWithID(int32_t _chapter, int32_t _id);  // none if it belongs to another chapter
int32_t FindTrialWithChapter(int32_t _id);
std::vector<int32_t> GetChapterKeyList();
const RowList<TableData_Trial>& FindChapterList(int32_t _chapter);
std::vector<int32_t> GetChapterTrialKeyList(int32_t _chapter);
}

namespace TableManager::MonsterSpawnGroup {
const RowList<TableData_Monsterspawngroup>& GetMonsterSpawnGroupList();
RowPtr<TableData_Monsterspawngroup> FindMonsterSpawnGroupWithID(int32_t _id);
}

namespace TableManager::MonsterLevel {
const RowList<TableData_Monsterlevel>& GetMonsterLevelList();
RowPtr<TableData_Monsterlevel> FindMonsterLevelWithID(int32_t _id);
}

namespace BigintegerManager {
BigInteger GetMonsterAttack(int32_t _grade, const BigInteger& _hpMax, float _multiplier);
}
