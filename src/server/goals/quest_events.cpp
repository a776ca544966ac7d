#include "server/goals/quest_events.hpp"

#include "balance/index/quests.hpp"
#include "net/protocol/meta_requests.hpp"
#include "server/goals/goals.hpp"
#include "server/goals/openings.hpp"
#include "server/web/routes.hpp"

// Tasks for a while: each part of an event opens when the player has come far enough, and pays once more when all is done.
namespace Server {

namespace {

using namespace TableManager;
using Growth::Require;
using Tab = TableData_Questeventbasiccategory;
using Task = TableData_Questeventbasicdetail;

QuestEventRun* FindRun(PlayerState& _state, int32_t _event) {
  const auto run = std::ranges::find(_state.events, _event, &QuestEventRun::id);
  return run == _state.events.end() ? nullptr : &*run;
}

RowList<Tab> TabsOf(int32_t _event) {
  return QuestEvent::GetCategoryList().Where([_event](const Tab& _tab) { return _tab.EventID == _event; });
}

int32_t OpenTabs(const Player& _player, int32_t _event) {
  int32_t open = 0;
  for (const Tab& tab : TabsOf(_event)) open += IsReached(_player, tab.ConditionKey);
  return open;
}

constexpr int32_t Completion = 0;  // stands for what waits at the end of a tab; tasks have higher numbers

bool IsTaken(const QuestEventRun& _run, int32_t _tab, int32_t _task) {
  return std::ranges::any_of(_run.taken, [&](const TakenTask& _taken) { return _taken.tab == _tab && _taken.task == _task; });
}
void MarkTaken(QuestEventRun& _run, int32_t _tab, int32_t _task) {
  TakenTask taken;
  taken.tab = _tab;
  taken.task = _task;
  _run.taken.push_back(taken);
}

bool AreAllTaken(const QuestEventRun& _run, int32_t _tab) {
  for (const Task& task : QuestEvent::GetDetailList(_run.id, _tab))
    if (!IsTaken(_run, _tab, task.DetailIndex)) return false;
  return true;
}

int64_t Amount(const Player& _player, const std::string& _key, const Tally& _since) {
  const std::vector<Growth::Goal> goals = Growth::GoalsOf(_key);
  return goals.empty() ? 0 : AmountOf(_player, goals[0], _since);
}

// From where the tasks count. What came after the event's end is left out.
Tally SinceOf(const Player& _player, const QuestEventRun& _run) {
  Tally since = _run.since;
  if (_run.isover)
    for (const auto& [counted, amount] : _player.state.tally) since[counted] += amount - Growth::ValueOf(_run.atend, counted);
  return since;
}

SQuesteventbasicDetailScore ScoreOf(const Player& _player, const QuestEventRun& _run, const Task& _task) {
  SQuesteventbasicDetailScore score;
  score.uniqueid = _task.ConditionKey;
  score.amount = Amount(_player, _task.ConditionKey, SinceOf(_player, _run));
  score.step = IsTaken(_run, _task.CategoryIndex, _task.DetailIndex);
  score.eventid = _task.EventID;
  score.categoryindex = _task.CategoryIndex;
  score.detailindex = _task.DetailIndex;
  return score;
}

bool MailLeftovers(Player& _player, QuestEventRun& _run) {
  const Tally since = SinceOf(_player, _run);
  std::vector<WealthValue> rewards;
  for (const Tab& tab : TabsOf(_run.id)) {
    if (!IsReached(_player, tab.ConditionKey)) continue;
    for (const Task& task : QuestEvent::GetDetailList(_run.id, tab.CategoryIndex)) {
      if (IsTaken(_run, tab.CategoryIndex, task.DetailIndex) || !IsReached(_player, task.ConditionKey, since)) continue;
      rewards.push_back(task.Reward);
      MarkTaken(_run, tab.CategoryIndex, task.DetailIndex);
    }
    const auto completion = QuestEvent::GetComplete(_run.id, tab.CategoryIndex);
    if (completion && AreAllTaken(_run, tab.CategoryIndex) && !IsTaken(_run, tab.CategoryIndex, Completion))
      rewards.push_back(completion->Reward);
  }
  if (!rewards.empty()) _player.Mail(LetterFor(Occasion::LeftInEvent, rewards));
  return !rewards.empty();
}

QuestEventRun& OpenTab(Player& _player, int32_t _event, int32_t _tab) {
  const auto opening = Openings::Find(_player.services, ServerChangeType::Questeventbasic, _event, LateGuests);
  QuestEventRun* run = FindRun(_player.state, _event);
  Require(opening && run && run->start == opening->start);
  const Tab& tab = Require(QuestEvent::GetCategory(_event, _tab), ErrorCode::WRONG_ID);
  Require(IsReached(_player, tab.ConditionKey), ErrorCode::NOT_YET_UNLOCK);
  return *run;
}

}

bool RenewQuestEvents(Player& _player) {
  List<QuestEventRun>& events = _player.state.events;
  const std::vector<Opening> openings = Openings::Running(_player.services, ServerChangeType::Questeventbasic, LateGuests);
  const auto isOver = [&](const QuestEventRun& _run) {
    return std::ranges::none_of(openings, [&](const Opening& _opening) { return _opening.id == _run.id && _opening.start == _run.start; });
  };
  bool hasMailed = false;
  for (QuestEventRun& run : events.Edit())
    if (isOver(run)) hasMailed |= MailLeftovers(_player, run);
  std::erase_if(events.Edit(), isOver);

  for (const Opening& opening : openings) {
    if (QuestEventRun* run = FindRun(_player.state, opening.id)) run->end = opening.end;  // operators may change it
    const auto row = QuestEvent::GetBase(opening.id);
    if (!row || !row->Enable || opening.end <= _player.Now() || FindRun(_player.state, opening.id)) continue;
    QuestEventRun run;
    run.id = opening.id;
    run.start = opening.start;
    run.end = opening.end;
    run.since = _player.state.tally;
    const std::string login = TallyKey(ConditionType::GameLogin);  // that of today counts
    run.since[login] = Growth::ValueOf(_player.state.sinceday, login);
    events.push_back(run);
  }
  for (QuestEventRun& run : events.Edit()) run.opentabs = OpenTabs(_player, run.id);
  return hasMailed;
}

SQuesteventbasicData QuestEventsOf(const Player& _player) {
  SQuesteventbasicData data;
  for (const Opening& opening : Openings::Running(_player.services, ServerChangeType::Questeventbasic)) {
    const auto run = std::ranges::find(_player.state.events, opening.id, &QuestEventRun::id);
    if (run == _player.state.events.end() || run->start != opening.start) continue;
    data.openeventids.push_back(run->id);
    data.endtimes[run->id] = opening.end;
    for (const Tab& tab : TabsOf(run->id)) {
      if (!tab.ConditionKey.empty()) {
        SConditionScore score;
        score.uniqueid = tab.ConditionKey;
        score.amount = Amount(_player, tab.ConditionKey, {});
        data.categorys.push_back(score);
      }
      if (QuestEvent::GetComplete(run->id, tab.CategoryIndex)) {
        SQuesteventbasicCompleteResult completion;
        completion.eventid = run->id;
        completion.categoryindex = tab.CategoryIndex;
        completion.step = IsTaken(*run, tab.CategoryIndex, Completion);
        data.completes.push_back(completion);
      }
      if (!IsReached(_player, tab.ConditionKey)) continue;
      for (const Task& task : QuestEvent::GetDetailList(run->id, tab.CategoryIndex)) data.scores.push_back(ScoreOf(_player, *run, task));
    }
  }
  return data;
}

void TellOpenedTabs(Player& _player) {
  bool isAny = false;
  for (QuestEventRun& run : _player.state.events.Edit()) {
    const int32_t open = OpenTabs(_player, run.id);
    isAny |= open > std::exchange(run.opentabs, open);
  }
  if (isAny) _player.Push(ServerChangeType::Questeventbasic);
}

bool ReachTasks(Player& _player, int32_t _event) {
  QuestEventRun* run = FindRun(_player.state, _event);
  if (!run) return false;
  for (const Tab& tab : TabsOf(_event))
    for (const Task& task : QuestEvent::GetDetailList(_event, tab.CategoryIndex))
      for (const Growth::Goal& goal : Growth::GoalsOf(task.ConditionKey)) {
        const std::string counted = TallyKey(goal.type, goal.elements);
        int64_t& since = run->since[counted];
        since = std::min(since, Growth::ValueOf(_player.state.tally, counted) - goal.target);
      }
  return true;
}

static ResQuesteventbasicEnter Enter(const ReqQuesteventbasicEnter&, Player& _player) {
  _player.Answers(ServerChangeType::Questeventbasic);
  if (RenewQuestEvents(_player)) _player.Push(ServerChangeType::Postbox);
  ResQuesteventbasicEnter reply;
  reply.questeventbasic = QuestEventsOf(_player);
  return reply;
}
SERVE(QuestEvent_Enter, Enter);

static ResQuesteventbasicTake Take(const ReqQuesteventbasicTake& _request, Player& _player) {
  QuestEventRun& run = OpenTab(_player, _request.eventid, _request.categoryindex);
  const Task& task = Require(QuestEvent::GetDetail(run.id, _request.categoryindex, _request.detailindex), ErrorCode::WRONG_ID);
  Require(!IsTaken(run, task.CategoryIndex, task.DetailIndex), ErrorCode::ALREADY_REWARD);
  ResQuesteventbasicTake reply;
  if (IsReached(_player, task.ConditionKey, SinceOf(_player, run))) {
    MarkTaken(run, task.CategoryIndex, task.DetailIndex);
    reply.gain = _player.Give({task.Reward});
  } else {
    _player.Push(ServerChangeType::Questeventbasic);  // the game was ahead, and looks again
  }
  reply.score = ScoreOf(_player, run, task);
  return reply;
}
SERVE(QuestEvent_Take, Take);

static ResQuesteventbasicTakeComplete TakeComplete(const ReqQuesteventbasicTakeComplete& _request, Player& _player) {
  QuestEventRun& run = OpenTab(_player, _request.eventid, _request.categoryindex);
  const TableData_Questeventcomplete_r& completion = Require(QuestEvent::GetComplete(run.id, _request.categoryindex), ErrorCode::WRONG_ID);
  Require(!IsTaken(run, completion.CategoryIndex, Completion), ErrorCode::ALREADY_REWARD);
  Require(AreAllTaken(run, completion.CategoryIndex), ErrorCode::NOT_YET_COMPLETED);
  MarkTaken(run, completion.CategoryIndex, Completion);
  ResQuesteventbasicTakeComplete reply;
  reply.gain = _player.Give({completion.Reward});
  return reply;
}
SERVE(QuestEvent_TakeComplete, TakeComplete);

}
