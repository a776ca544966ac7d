#include "meta/quest_event_manager.hpp"

#include "core/time_manager.hpp"
#include "growth/helper_rewards.hpp"
#include "growth/player_growth.hpp"
#include "net/game_hub_manager.hpp"
#include "net/network_manager.hpp"
#include "progress/quest_data_manager.hpp"
#include "progress/red_dot_manager.hpp"
#include "progress/running_events.hpp"

namespace {
bool IsWorthAnIcon(int32_t _event) {
  const QuestEventManager& events = QuestEventManager::Instance();
  return events.IsEventEnable(_event) && !events.IsCompleteEventAll(_event);
}
RUNNING_EVENT(QuestEventBasic, IsWorthAnIcon);
RUNNING_EVENT(QuestEventSimple, IsWorthAnIcon);
}

void QuestEventManager::AwakeInstance() { ListenAlways(GameHubManager::OnServerChangeEvent, &QuestEventManager::OnServerChange); }
void QuestEventManager::OnServerChange(ServerChangeType _type) {
  if (_type == ServerChangeType::Questeventbasic) Initialize_Enter();
}

void QuestEventManager::Initialize(const SQuesteventbasicData& _data) {
  m_data = _data;
  List<SQuest> scores;
  for (const Task& task : m_data.scores) scores.push_back(task);
  QuestDataManager::Instance().ImportScores(scores);
  TellChange();
}

void QuestEventManager::Initialize_Enter() {
  PlayerGrowth::Instance().Flush();
  const auto entered = [this](const ResQuesteventbasicEnter& _reply) { Initialize(_reply.questeventbasic); };
  NetworkManager::Instance().Send(QuestEvent_Enter, NetworkWait::Hidden, {}, {this, entered});
}

bool QuestEventManager::IsEventEnable(int32_t _eventID) const {
  if (std::ranges::find(m_data.openeventids, _eventID) == m_data.openeventids.end()) return false;
  const auto end = m_data.endtimes.find(_eventID);
  return end == m_data.endtimes.end() || end->second > TimeManager::Instance().GetServerNow();
}

// Also with the last present of each part; a part that is locked has its tasks still to come.
bool QuestEventManager::IsCompleteEventAll(int32_t _eventID) const {
  for (const TableData_Questeventbasiccategory& tab : GetCategoryList(_eventID)) {
    const auto [taken, all] = GetCategoryCompleteCount(_eventID, tab.CategoryIndex);
    const bool hasLast = bool(TableManager::QuestEvent::GetComplete(_eventID, tab.CategoryIndex));
    if (all == 0 || taken < all || (hasLast && !IsCategoryCompleteTake(_eventID, tab.CategoryIndex))) return false;
  }
  return true;
}

bool QuestEventManager::IsRedDotEnable_Event(int32_t _eventID) const {
  for (const TableData_Questeventbasiccategory& tab : GetCategoryList(_eventID))
    if (IsRedDotEnable_Category(_eventID, tab.CategoryIndex)) return true;
  return false;
}
bool QuestEventManager::IsRedDotEnable_Category(int32_t _eventID, int32_t _categoryIndex) const {
  if (!IsEventEnable(_eventID)) return false;
  const auto canTake = [](const Task& _task) { return GetItemState(_task) == QuestState::TakeEnable; };
  return std::ranges::any_of(GetDetailList(_eventID, _categoryIndex), canTake) || IsCategoryCompleteTakeEnable(_eventID, _categoryIndex);
}

RowList<TableData_Questeventbasiccategory> QuestEventManager::GetCategoryList(int32_t _eventID) {
  return TableManager::QuestEvent::GetCategoryList().Where(
      [_eventID](const TableData_Questeventbasiccategory& _tab) { return _tab.EventID == _eventID; });
}

std::vector<QuestEventManager::Task> QuestEventManager::GetDetailList(int32_t _eventID, int32_t _categoryIndex) const {
  std::vector<Task> tasks;
  for (const Task& task : m_data.scores)
    if (task.eventid == _eventID && task.categoryindex == _categoryIndex) tasks.push_back(task);
  const auto place = [](const Task& _task) {
    const QuestState state = GetItemState(_task);
    return state == QuestState::TakeEnable ? 0 : state == QuestState::Continue ? 1 : 2;
  };
  std::ranges::stable_sort(tasks, {}, place);
  return tasks;
}

QuestState QuestEventManager::GetItemState(const Task& _task) {
  if (_task.step > 0) return QuestState::Complete;
  return QuestUserData(_task.uniqueid).IsPossibleClear() ? QuestState::TakeEnable : QuestState::Continue;
}

std::pair<int32_t, int32_t> QuestEventManager::GetCategoryCompleteCount(int32_t _eventID, int32_t _categoryIndex) const {
  int32_t taken = 0, all = 0;
  for (const Task& task : m_data.scores)
    if (task.eventid == _eventID && task.categoryindex == _categoryIndex) all++, taken += task.step > 0;
  return {taken, all};
}

bool QuestEventManager::IsCategoryCompleteTake(int32_t _eventID, int32_t _categoryIndex) const {
  return std::ranges::any_of(m_data.completes, [&](const SQuesteventbasicCompleteResult& _each) {
    return _each.eventid == _eventID && _each.categoryindex == _categoryIndex && _each.step > 0;
  });
}
bool QuestEventManager::IsCategoryCompleteTakeEnable(int32_t _eventID, int32_t _categoryIndex) const {
  const auto [taken, all] = GetCategoryCompleteCount(_eventID, _categoryIndex);
  return all > 0 && taken == all && TableManager::QuestEvent::GetComplete(_eventID, _categoryIndex) &&
         !IsCategoryCompleteTake(_eventID, _categoryIndex);
}

bool QuestEventManager::BeginTaking(int32_t _eventID) {
  if (!IsEventEnable(_eventID)) {
    OnChangeEvent.Raise();  // its window sees that it is over
    return false;
  }
  if (std::exchange(m_isTaking, true)) return false;
  PlayerGrowth::Instance().Flush();
  return true;
}

void QuestEventManager::TellChange() {
  RedDotManager::Instance().Refresh(RedDotType::QUEST);
  OnChangeEvent.Raise();
  RunningEvents::OnChangeEvent.Raise();
}

void QuestEventManager::EndTaking(const std::optional<SProperty>& _gain) {
  m_isTaking = false;
  TellChange();
  if (!_gain) return;
  Helper_Rewards::ImportAndShow(*_gain);
}

void QuestEventManager::TakeReward(const Task& _task) {
  if (GetItemState(_task) != QuestState::TakeEnable || !BeginTaking(_task.eventid)) return;
  const auto taken = [this](const ResQuesteventbasicTake& _reply) {
    for (Task& task : m_data.scores)
      if (task.uniqueid == _reply.score.uniqueid) task.step = _reply.score.step;
    EndTaking(_reply.gain);
  };
  ReqQuesteventbasicTake request;
  request.eventid = _task.eventid;
  request.categoryindex = _task.categoryindex;
  request.detailindex = _task.detailindex;
  NetworkManager::Instance().Send(QuestEvent_Take, NetworkWait::Shown, request, {this, taken},
                                  {this, [this](ErrorCode) { m_isTaking = false; }});
}

void QuestEventManager::TakeCompleteReward(int32_t _eventID, int32_t _categoryIndex) {
  if (!IsCategoryCompleteTakeEnable(_eventID, _categoryIndex) || !BeginTaking(_eventID)) return;
  const auto taken = [this, _eventID, _categoryIndex](const ResQuesteventbasicTakeComplete& _reply) {
    SQuesteventbasicCompleteResult result;
    result.eventid = _eventID;
    result.categoryindex = _categoryIndex;
    result.step = 1;
    m_data.completes.push_back(result);
    EndTaking(_reply.gain);
  };
  ReqQuesteventbasicTakeComplete request;
  request.eventid = _eventID;
  request.categoryindex = _categoryIndex;
  NetworkManager::Instance().Send(QuestEvent_TakeComplete, NetworkWait::Shown, request, {this, taken},
                                  {this, [this](ErrorCode) { m_isTaking = false; }});
}
