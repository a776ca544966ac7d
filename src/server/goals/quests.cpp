#include "server/goals/quests.hpp"

#include "net/protocol/meta_requests.hpp"
#include "server/goals/goals.hpp"
#include "server/goals/quest_record.hpp"
#include "server/operator/console.hpp"
#include "server/web/routes.hpp"

namespace Server {

namespace {

constexpr int64_t MostPayouts = 1000;  // of a repeat quest at once

// A quest as one player has it.
struct Quest : QuestRecord {
  int64_t Amount(const Player& _player) const {
    return IsFinished(_player.state) ? 0 : AmountOf(_player, Goal(_player.state), Since(_player.state));
  }

  SQuest Describe(const Player& _player) const {
    SQuest quest;
    quest.uniqueid = row.QuestKey;
    quest.step = Step(_player.state);
    quest.amount = Amount(_player);
    return quest;
  }

  // How often it pays now.
  int64_t Payouts(const Player& _player) const {
    const Growth::Goal& goal = Goal(_player.state);
    if (list == QuestListType::QuestGuide && IsBelieved(goal.type)) return 1;
    const int64_t amount = Amount(_player);
    if (amount < goal.target) return 0;
    return IsRepeat() && goal.target > 0 ? std::min(amount / goal.target, MostPayouts) : 1;
  }

  std::vector<WealthValue> Take(Player& _player, int64_t _payouts) const {
    PlayerState& state = _player.state;
    std::vector<WealthValue> rewards;
    for (int64_t i = 0; i < _payouts; i++)
      for (const WealthValue& reward : _player.Draw(row.QuestRewardIDs)) rewards.push_back(reward);

    if (IsRepeat()) {  // what is above the goal counts for the next time
      const std::string counted = CountedAs(state);
      const int64_t before = Growth::ValueOf(Since(state), counted);
      state.quests[row.QuestKey].since = before + _payouts * Goal(state).target;
      return rewards;
    }
    QuestProgress& progress = state.quests[row.QuestKey];
    progress.step++;
    if (!IsFinished(state)) progress.since = Growth::ValueOf(state.tally, CountedAs(state));
    else if (list == QuestListType::QuestGuide) {
      state.quests.erase(row.QuestKey);
      state.guide = row.Index;
    }
    return rewards;
  }
};

void Describe(const Player& _player, QuestListType _list, List<SQuest>& _quests) {
  for (const TableData_QuestBase& row : TableManager::Quest::GetQuestTypeList(_list)) _quests.push_back(Quest{row}.Describe(_player));
}

}

List<SQuest> QuestsOf(const Player& _player) {
  List<SQuest> quests;
  if (const auto guide = CurrentGuide(_player.state)) quests.push_back(Quest{*guide}.Describe(_player));
  for (const QuestListType list : {QuestListType::QuestDaily, QuestListType::QuestWeekly, QuestListType::QuestRepeat})
    Describe(_player, list, quests);
  return quests;
}

void RenewQuests(PlayerState& _state, QuestListType _list) {
  for (const TableData_QuestBase& row : TableManager::Quest::GetQuestTypeList(_list)) _state.quests.erase(row.QuestKey);
  (_list == QuestListType::QuestDaily ? _state.sinceday : _state.sinceweek) = _state.tally;
}

namespace {

// Nothing that happened before counts for it.
void BeginAnew(PlayerState& _state, const TableData_QuestBase& _row) {
  _state.quests.erase(_row.QuestKey);
  const Quest quest{_row};
  if (!quest.IsFinished(_state)) _state.quests[_row.QuestKey].since = Growth::ValueOf(_state.tally, quest.CountedAs(_state));
}

std::string TellGuide(Player& _player, Arguments&) {
  const auto row = CurrentGuide(_player.state);
  if (!row) return "the guide has said everything";
  const Quest quest{*row};
  return std::to_string(row->Index) + ", " + row->QuestKey + ": " + std::to_string(quest.Amount(_player)) + " of " +
         std::to_string(quest.Goal(_player.state).target);
}
COMMAND(SHOWGUIDE, TellGuide);

std::string SkipGuide(Player& _player, Arguments& _arguments) {
  const auto& guide = TableManager::Quest::GetQuestTypeList(QuestListType::QuestGuide);
  _player.state.guide = _arguments.TakeWithin("number", 1, static_cast<int32_t>(guide.size()) + 1) - 1;
  for (const TableData_QuestBase& row : guide) _player.state.quests.erase(row.QuestKey);
  if (const auto row = CurrentGuide(_player.state)) BeginAnew(_player.state, *row);
  return TellGuide(_player, _arguments);
}
COMMAND(SKIPGUIDE, SkipGuide);

std::string RenewList(Player& _player, Arguments& _arguments) {
  const auto list = _arguments.TakeMember<QuestListType>("list");
  const auto& rows = TableManager::Quest::GetQuestTypeList(list);
  if (rows.empty()) throw BadInput("nothing stands in that list");
  if (list == QuestListType::QuestGuide) _player.state.guide = 0;
  for (const TableData_QuestBase& row : rows) BeginAnew(_player.state, row);
  return std::to_string(rows.size()) + " quests begin anew";
}
COMMAND(NEWQUEST, RenewList);

// What is counted gets its number; of anything else the step is over, without a reward.
std::string CompleteQuest(Player& _player, Arguments& _arguments) {
  const std::string key = _arguments.Take("quest key");
  const auto row = TableManager::Quest::GetQuestBaseWithID(key);
  if (!row) throw BadInput("there is no quest " + key);
  const Quest quest{*row};
  if (quest.IsFinished(_player.state)) throw BadInput("it is finished");
  if (quest.list == QuestListType::QuestGuide && CurrentGuide(_player.state).Get() != row.Get())
    throw BadInput("the guide is not there yet");
  const Growth::Goal& goal = quest.Goal(_player.state);
  _player.state.quests[key].since = Growth::ValueOf(_player.state.tally, quest.CountedAs(_player.state)) - goal.target;
  if (quest.Payouts(_player) > 0) return "ready to claim";
  quest.Take(_player, 1);
  return "done";
}
COMMAND(CLEARQUEST, CompleteQuest);

}

static ResQuestEnter Enter(const ReqQuestEnter&, Player& _player) {
  ResQuestEnter reply;
  reply.quests = QuestsOf(_player);
  return reply;
}
SERVE(Quest_Enter, Enter);

// A claim that comes a little too early is no fault: the game hears how far the quest really is.
static ResQuestTake Take(const ReqQuestTake& _request, Player& _player) {
  const Quest quest{Growth::Require(TableManager::Quest::GetQuestBaseWithID(_request.questid), ErrorCode::WRONG_ID)};
  Growth::Require(!quest.IsFinished(_player.state), ErrorCode::ALREADY_REWARD);
  const bool isGuide = quest.list == QuestListType::QuestGuide;
  Growth::Require(!isGuide || CurrentGuide(_player.state).Get() == &quest.row);

  ResQuestTake reply;
  if (const int64_t payouts = quest.Payouts(_player)) {
    const SProperty gain = _player.Give(quest.Take(_player, payouts));
    if (!gain.IsEmpty()) reply.gain = gain;
  }
  reply.quests.push_back(quest.Describe(_player));
  if (const auto next = CurrentGuide(_player.state); isGuide && next && next.Get() != &quest.row)
    reply.quests.push_back(Quest{*next}.Describe(_player));
  return reply;
}
SERVE(Quest_Take, Take);

// Goes round until a round pays nothing, since one quest counts the others.
static ResQuestTakeAll TakeAll(const ReqQuestTakeAll& _request, Player& _player) {
  Growth::Require(_request.type == QuestListType::QuestDaily || _request.type == QuestListType::QuestWeekly ||
                  _request.type == QuestListType::QuestRepeat);
  std::vector<WealthValue> rewards;
  std::vector<std::string> taken;
  for (size_t before = 0;; before = taken.size()) {
    for (const TableData_QuestBase& row : TableManager::Quest::GetQuestTypeList(_request.type)) {
      const Quest quest{row};
      if (quest.IsFinished(_player.state) || std::ranges::find(taken, row.QuestKey) != taken.end()) continue;
      const int64_t payouts = quest.Payouts(_player);
      if (payouts == 0) continue;
      for (const WealthValue& reward : quest.Take(_player, payouts)) rewards.push_back(reward);
      taken.push_back(row.QuestKey);
    }
    if (taken.size() == before) break;
  }

  ResQuestTakeAll reply;
  const SProperty gain = _player.Give(rewards);
  if (!gain.IsEmpty()) reply.gain = gain;
  for (const std::string& key : taken) reply.quests.push_back(Quest{*TableManager::Quest::GetQuestBaseWithID(key)}.Describe(_player));
  return reply;
}
SERVE(Quest_TakeAll, TakeAll);

}
