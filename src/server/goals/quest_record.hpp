#pragma once
#include "balance/index/quests.hpp"
#include "growth/rules/conditions.hpp"
#include "server/store/player_state.hpp"
#include "server/store/tally.hpp"

namespace Server {

// A quest, and how far a player is with it by his record alone.
struct QuestRecord {
  const TableData_QuestBase& row;
  QuestListType list = TableManager::Quest::FindQuestListType(row.QuestKey);
  std::vector<Growth::Goal> goals = Growth::GoalsOf(row.QuestKey);

  bool IsRepeat() const { return row.QuestStepType == QuestStepType::Repeat; }
  int32_t Step(const PlayerState& _state) const;
  bool IsFinished(const PlayerState& _state) const { return Step(_state) >= static_cast<int32_t>(goals.size()); }
  const Growth::Goal& Goal(const PlayerState& _state) const { return goals[static_cast<size_t>(Step(_state))]; }
  Tally Since(const PlayerState& _state) const;  // its present step counts: from the last payout, or the day or week that runs
  std::string CountedAs(const PlayerState& _state) const { return TallyKey(Goal(_state).type, Goal(_state).elements); }
};

RowPtr<TableData_QuestBase> CurrentGuide(const PlayerState& _state);  // none when all are done
int64_t FinishedQuests(const PlayerState& _state, QuestListType _list);

}
