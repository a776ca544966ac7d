#include "progress/quest_data_manager.hpp"

#include "battle/battle_manager.hpp"
#include "core/time_manager.hpp"
#include "growth/helper_rewards.hpp"
#include "growth/player_growth.hpp"
#include "net/network_manager.hpp"
#include "net/protocol/meta_requests.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/attribution_manager.hpp"
#include "progress/live_amounts.hpp"
#include "progress/red_dot_manager.hpp"

namespace {

// Kinds that every change of the player's growth may move.
const std::vector<ConditionType>& OfGrowth() {
  static const std::vector<ConditionType> types = [] {
    std::vector<ConditionType> found;
    for (const EnumInfo::Member& member : MembersOf(ConditionType()).members) {
      const Growth::Goal goal = {.type = static_cast<ConditionType>(member.value)};
      if (Growth::AmountOf(GrowthState(), goal)) found.push_back(goal.type);
    }
    return found;
  }();
  return types;
}

LIVE_AMOUNT(StyleAutoActive, [](const Growth::Goal&) -> int64_t { return BattleManager::Instance().IsAutoStyleChange; });
LIVE_AMOUNT(QuestClear, [](const Growth::Goal& _goal) -> int64_t {
  return std::ranges::count_if(QuestDataManager::Instance().GetQuestTypeListDics(_goal.Part<QuestListType>(0)), &QuestUserData::IsMaxStep);
});
LIVE_AMOUNT(GuideQuestClear, [](const Growth::Goal&) -> int64_t {
  const QuestUserData guide = QuestDataManager::Instance().CurrentGuide();
  return guide.QuestTable() ? guide.QuestTable()->Index - 1 : std::numeric_limits<int64_t>::max();
});

}

void QuestDataManager::AwakeInstance() {
  Progress::Use(&m_counter);
  ListenAlways(PlayerGrowth::OnChangeEvent, &QuestDataManager::OnGrowth);
}
void QuestDataManager::ReleaseInstance() { Progress::Use(nullptr); }

QuestDataManager::~QuestDataManager() {  // the end of the game releases only what had been initialized
  if (&Progress::Get() == &m_counter) Progress::Use(nullptr);
}

const Growth::Goal* QuestDataManager::Entry::Current() const {
  if (goals.empty()) return nullptr;
  return &goals[IsRepeat() ? 0 : std::clamp<size_t>(step, 0, goals.size() - 1)];
}

QuestDataManager::Entry& QuestDataManager::Find(const std::string& _key) {
  if (Entry* entry = m_entries.Find(_key)) return *entry;
  Entry& entry = m_entries[_key];
  entry.quest = TableManager::Quest::GetQuestBaseWithID(_key);
  entry.goals = Growth::GoalsOf(_key);
  std::set<ConditionType> types;
  for (const Growth::Goal& goal : entry.goals)
    if (types.insert(goal.type).second) m_ofType[static_cast<size_t>(goal.type)].push_back(&entry);
  return entry;
}

int64_t QuestDataManager::AmountOf(const Entry& _entry) const {
  const Growth::Goal* goal = _entry.Current();
  if (!goal || _entry.IsDone()) return 0;
  if (const auto known = Growth::AmountOf(PlayerGrowth::Instance().state, *goal, TimeManager::Instance().GetServerNow())) return *known;
  if (const LiveAmounts::Amount live = LiveAmounts::Find(goal->type)) return live(*goal);
  // Skills that use themselves already need no press of the button.
  return _entry.amount + (goal->type == ConditionType::SkillAutoActive && BattleManager::Instance().IsAutoSkill);
}

bool QuestDataManager::IsReached(const Entry& _entry) const {
  return !_entry.IsDone() && (!_entry.Current() || AmountOf(_entry) >= _entry.Current()->target);
}

bool QuestDataManager::IsPossibleClearQuestList(QuestListType _listType) const {
  return std::ranges::any_of(GetQuestTypeListDics(_listType), &QuestUserData::IsPossibleClear);
}
bool QuestDataManager::IsAllClearQuestList(QuestListType _listType) const {
  return std::ranges::all_of(GetQuestTypeListDics(_listType), &QuestUserData::IsMaxStep);
}

QuestUserData QuestDataManager::CurrentGuide() const {
  const Quests& quests = GetQuestTypeListDics(QuestListType::QuestGuide);
  return quests.empty() || quests.back().IsMaxStep() ? QuestUserData() : quests.back();
}

void QuestDataManager::Import_SQuest(const List<SQuest>& _quests, bool _isClear) {
  if (_isClear) {
    for (auto& [key, entry] : m_entries) entry.step = 0, entry.amount = 0;
  }
  for (Quests& list : m_lists) list.clear();
  Duplicate_SQuest(_quests);
}

void QuestDataManager::Duplicate_SQuest(const List<SQuest>& _quests) {
  for (const SQuest& quest : _quests) Import(quest);
  OnImportQuestEvent.Raise();
}

void QuestDataManager::Import(const SQuest& _quest) {
  Entry& entry = Find(_quest.uniqueid);
  if (!entry.quest) return LogInfo("the server names a quest that no table has: " + _quest.uniqueid);
  entry.step = _quest.step;
  entry.amount = _quest.amount;
  Quests& list = m_lists[static_cast<size_t>(TableManager::Quest::FindQuestListType(_quest.uniqueid))];
  const QuestUserData quest(_quest.uniqueid);
  if (std::ranges::find(list, quest) == list.end()) list.push_back(quest);
}

void QuestDataManager::ImportScores(const List<SQuest>& _scores) {
  for (const SQuest& score : _scores) {
    Entry& entry = Find(score.uniqueid);
    entry.step = score.step;
    entry.amount = score.amount;
  }
}
void QuestDataManager::ImportScore(const std::string& _key, int64_t _amount) { Find(_key).amount = _amount; }

void QuestDataManager::Counter::Count(ConditionType _type, int64_t _times, const std::vector<std::string>& _elements) {
  QuestDataManager::Instance().Count(_type, _times, _elements);
}

void QuestDataManager::Count(ConditionType _type, int64_t _times, const std::vector<std::string>& _elements) {
  for (Entry* entry : m_ofType[static_cast<size_t>(_type)]) {
    const Growth::Goal& goal = *entry->Current();
    if (goal.type == _type && !entry->IsDone() && goal.Counts(_elements)) entry->amount += _times;
  }
  m_moved.insert(_type);
}

void QuestDataManager::OnGrowth() { m_moved.insert(OfGrowth().begin(), OfGrowth().end()); }

void QuestDataManager::OnLateFrame() {
  if (m_moved.empty()) return;
  for (const ConditionType type : std::exchange(m_moved, {})) OnChangeQuestEvent.Raise(type);
  RedDotManager::Instance().Refresh(RedDotType::QUEST);
}

void QuestDataManager::Send_QuestEnter(Action<> _done) {
  PlayerGrowth::Instance().Flush();
  NetworkManager::Instance().Send(Quest_Enter, NetworkWait::Shown, {}, {this, [this, _done](const ResQuestEnter& _reply) {
                                                                          Import_SQuest(_reply.quests, false);
                                                                          _done();
                                                                        }});
}

// A second press while the first claim is under way would be refused, and a refusal starts the game anew.
void QuestDataManager::Send_QuestTake(QuestListType _listType, const std::string& _key, Action<> _done) {
  if (std::exchange(m_isClaiming, true)) return;
  const auto take = [this, _listType, _key, _done](const ResQuestTake& _reply) {
    OnTaken(_reply.gain, _reply.quests, _listType);
    _done();
    Count(ConditionType::GuideQuestClear, 1, {});
    const RowPtr<TableData_QuestBase> quest = QuestUserData(_key).QuestTable();
    if (_listType == QuestListType::QuestGuide && quest) AnalyticsLogManager::Instance().F_Guide(quest->Index);
  };
  PlayerGrowth::Instance().Flush();
  ReqQuestTake request;
  request.questid = _key;
  NetworkManager::Instance().Send(Quest_Take, NetworkWait::Shown, request, {this, take},
                                  {this, [this](ErrorCode) { m_isClaiming = false; }});
}

void QuestDataManager::Send_QuestTakeAll(QuestListType _listType, Action<> _done) {
  if (std::exchange(m_isClaiming, true)) return;
  const auto take = [this, _listType, _done](const ResQuestTakeAll& _reply) {
    OnTaken(_reply.gain, _reply.quests, _listType);
    _done();
  };
  PlayerGrowth::Instance().Flush();
  ReqQuestTakeAll request;
  request.type = _listType;
  NetworkManager::Instance().Send(Quest_TakeAll, NetworkWait::Shown, request, {this, take},
                                  {this, [this](ErrorCode) { m_isClaiming = false; }});
}

void QuestDataManager::OnTaken(const std::optional<SProperty>& _gain, const List<SQuest>& _quests, QuestListType _listType) {
  m_isClaiming = false;
  Duplicate_SQuest(_quests);
  RedDotManager::Instance().Refresh(RedDotType::QUEST);
  if (!_gain) return;  // not done yet by the server's count
  Helper_Rewards::ImportAndShow(*_gain);
  if (IsAllClearQuestList(QuestListType::QuestDaily)) AnalyticsLogManager::Instance().Use_Quest_Daily();
  if (IsAllClearQuestList(QuestListType::QuestWeekly)) AnalyticsLogManager::Instance().Use_Quest_Weekly();
  if (_listType == QuestListType::QuestDaily) AttributionManager::Instance().DailyQuestClear();
}
