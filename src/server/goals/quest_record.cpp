#include "server/goals/quest_record.hpp"

namespace Server {

int32_t QuestRecord::Step(const PlayerState& _state) const {
  if (list == QuestListType::QuestGuide && row.Index <= _state.guide) return static_cast<int32_t>(goals.size());
  return Growth::ValueOf(_state.quests, row.QuestKey).step;
}

Tally QuestRecord::Since(const PlayerState& _state) const {
  const auto own = _state.quests.find(row.QuestKey);
  if (own != _state.quests.end()) return {{CountedAs(_state), own->second.since}};
  if (list == QuestListType::QuestDaily) return _state.sinceday;
  if (list == QuestListType::QuestWeekly) return _state.sinceweek;
  return {};
}

RowPtr<TableData_QuestBase> CurrentGuide(const PlayerState& _state) {
  for (const TableData_QuestBase& row : TableManager::Quest::GetQuestTypeList(QuestListType::QuestGuide))
    if (row.Index > _state.guide) return &row;
  return nullptr;
}

int64_t FinishedQuests(const PlayerState& _state, QuestListType _list) {
  int64_t finished = 0;
  for (const TableData_QuestBase& row : TableManager::Quest::GetQuestTypeList(_list)) finished += QuestRecord{row}.IsFinished(_state);
  return finished;
}

}
