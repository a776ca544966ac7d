#include "balance/index/stages.hpp"

#include "balance/index/index_step.hpp"
#include "base/biginteger_manager.hpp"

namespace {
struct StageIndex {
  explicit StageIndex(TableGroup& _tables)
      : stageById(_tables[TableData::StageTable], &TableData_Stage::ID),
        chapters(_tables[TableData::StageTable], &TableData_Stage::Chapter),
        trialById(_tables[TableData::TrialTable], &TableData_Trial::ID),
        trialChapters(_tables[TableData::TrialTable], &TableData_Trial::Chapter),
        groupById(_tables[TableData::MonsterSpawnGroupTable], &TableData_Monsterspawngroup::ID),
        levelById(_tables[TableData::MonsterLevelTable], &TableData_Monsterlevel::ID) {}

  RowIndex<TableData_Stage> stageById;
  RowGroups<TableData_Stage> chapters;
  RowIndex<TableData_Trial> trialById;
  RowGroups<TableData_Trial> trialChapters;
  RowIndex<TableData_Monsterspawngroup> groupById;
  RowIndex<TableData_Monsterlevel> levelById;
};
const IndexStep<StageIndex> index("stages");

template <class Row>
int32_t Chapter(RowPtr<Row> _row) {
  return _row ? _row->Chapter : -1;
}
template <class Row>
std::vector<int32_t> Ids(const RowList<Row>& _rows) {
  std::vector<int32_t> ids;
  for (const Row& row : _rows) ids.push_back(row.ID);
  return ids;
}
}

namespace TableManager {
const RowList<TableData_Stage>& Stage::GetStageList() { return Tables()[TableData::StageTable]; }
RowPtr<TableData_Stage> Stage::FindStageWithID(int32_t _id) { return index->stageById.Find(_id); }
int32_t Stage::FindStageWithChapter(int32_t _id) { return Chapter(FindStageWithID(_id)); }
std::vector<int32_t> Stage::GetChapterKeyList() { return index->chapters.Keys(); }
const RowList<TableData_Stage>& Stage::FindChapterList(int32_t _chapter) { return index->chapters.Find(_chapter); }
std::vector<int32_t> Stage::GetChapterStageKeyList(int32_t _chapter) { return Ids(FindChapterList(_chapter)); }

int32_t Stage::GetGroupListIndex(const List<int32_t>& _groupList, BattleRandom& _random) {
  if (_groupList.empty()) return -1;
  const int32_t count = static_cast<int32_t>(_groupList.size());
  return _groupList[static_cast<size_t>(std::min(_random.GetRandom(0, count), count - 1))];  // the highest draw gives the count itself
}

const RowList<TableData_Trial>& Trial::GetTrialList() { return Tables()[TableData::TrialTable]; }
RowPtr<TableData_Trial> Trial::FindTrialWithID(int32_t _id) { return index->trialById.Find(_id); }
RowPtr<TableData_Trial> Trial::FindChapterTrialWithID(int32_t _chapter, int32_t _id) {
  const RowPtr<TableData_Trial> row = FindTrialWithID(_id);
  return row && row->Chapter == _chapter ? row : nullptr;
}
int32_t Trial::FindTrialWithChapter(int32_t _id) { return Chapter(FindTrialWithID(_id)); }
std::vector<int32_t> Trial::GetChapterKeyList() { return index->trialChapters.Keys(); }
const RowList<TableData_Trial>& Trial::FindChapterList(int32_t _chapter) { return index->trialChapters.Find(_chapter); }
std::vector<int32_t> Trial::GetChapterTrialKeyList(int32_t _chapter) { return Ids(FindChapterList(_chapter)); }

const RowList<TableData_Monsterspawngroup>& MonsterSpawnGroup::GetMonsterSpawnGroupList() {
  return Tables()[TableData::MonsterSpawnGroupTable];
}
RowPtr<TableData_Monsterspawngroup> MonsterSpawnGroup::FindMonsterSpawnGroupWithID(int32_t _id) { return index->groupById.Find(_id); }
const RowList<TableData_Monsterlevel>& MonsterLevel::GetMonsterLevelList() { return Tables()[TableData::MonsterLevelTable]; }
RowPtr<TableData_Monsterlevel> MonsterLevel::FindMonsterLevelWithID(int32_t _id) { return index->levelById.Find(_id); }
}

BigInteger BigintegerManager::GetMonsterAttack(int32_t _grade, const BigInteger& _hpMax, float _multiplier) {
  const RowPtr<TableData_Monsterlevel> row = TableManager::MonsterLevel::FindMonsterLevelWithID(_grade);
  BigInteger attack = _hpMax;
  for (float factor : {row->AttackMultiplier, row->AttackMultiplier_2, _multiplier}) attack = BigIntegerFloatMultiply(attack, factor);
  return attack;
}
