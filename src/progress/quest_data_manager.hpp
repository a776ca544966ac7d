#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "base/ordered_map.hpp"
#include "core/progress.hpp"
#include "core/singleton_component.hpp"
#include "growth/rules/conditions.hpp"
#include "net/protocol/meta_states.hpp"
#include "progress/quest_user_data.hpp"

#include <array>
#include <set>

// Keeps the progress of all goals on this side of the line, and claims quests. Game logic tells it through Progress::Get().Count
// what has happened; screens ask a QuestUserData.
class QuestDataManager : public SingletonComponent<QuestDataManager> {
 public:
  ~QuestDataManager() override;
  static inline Event<> OnImportQuestEvent;               // the server sent quests: lists may have changed
  static inline Event<ConditionType> OnChangeQuestEvent;  // goals of this kind moved; at most once a frame for each kind

  using Quests = std::vector<QuestUserData>;
  const Quests& GetQuestTypeListDics(QuestListType _listType) const { return m_lists[static_cast<size_t>(_listType)]; }
  bool IsPossibleClearQuestList(QuestListType _listType) const;
  bool IsAllClearQuestList(QuestListType _listType) const;
  QuestUserData CurrentGuide() const;  // without a key when all guide quests are done

  void Import_SQuest(const List<SQuest>& _quests, bool _isClear);  // these are all; _isClear forgets every other goal as well
  void Duplicate_SQuest(const List<SQuest>& _quests);              // these have changed
  void ImportScores(const List<SQuest>& _scores);                  // of passes and events
  void ImportScore(const std::string& _key, int64_t _amount);      // of an offer

  // A failed claim leaves everything as it was.
  void Send_QuestEnter(Action<> _done = {});
  void Send_QuestTake(QuestListType _listType, const std::string& _key, Action<> _done = {});
  void Send_QuestTakeAll(QuestListType _listType, Action<> _done = {});

 protected:
  void AwakeInstance() override;
  void ReleaseInstance() override;
  void OnLateFrame() override;

 private:
  friend class QuestUserData;
  struct Entry {
    RowPtr<TableData_QuestBase> quest;
    std::vector<Growth::Goal> goals;  // one for each step; none is always reached
    int32_t step = 0;
    int64_t amount = 0;  // counted so far

    bool IsRepeat() const { return quest && quest->QuestStepType == QuestStepType::Repeat; }
    bool IsDone() const { return quest && !IsRepeat() && step >= static_cast<int32_t>(goals.size()); }
    const Growth::Goal* Current() const;
  };
  class Counter : public Progress {
   public:
    void Count(ConditionType _type, int64_t _times, const std::vector<std::string>& _elements) override;
  };

  Entry& Find(const std::string& _key);
  int64_t AmountOf(const Entry& _entry) const;
  bool IsReached(const Entry& _entry) const;
  void Count(ConditionType _type, int64_t _times, const std::vector<std::string>& _elements);
  void Import(const SQuest& _quest);
  void OnGrowth();
  void OnTaken(const std::optional<SProperty>& _gain, const List<SQuest>& _quests, QuestListType _listType);

  Counter m_counter;
  OrderedMap<std::string, Entry> m_entries;
  std::array<std::vector<Entry*>, static_cast<size_t>(ConditionType::Length)> m_ofType;  // those with a step of this kind
  std::array<Quests, static_cast<size_t>(QuestListType::Length)> m_lists;
  std::set<ConditionType> m_moved;  // since the last frame
  bool m_isClaiming = false;

  FIELDS(QuestDataManager, SingletonComponent<QuestDataManager>);
};
