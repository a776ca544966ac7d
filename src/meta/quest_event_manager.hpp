#pragma once
#include "balance/index/quests.hpp"
#include "core/singleton_component.hpp"
#include "net/protocol/meta_requests.hpp"

// Tasks that run for a while, in the parts of their event. The server says which events run and what has been taken; how far a
// task is follows the player's steps at once.
class QuestEventManager : public SingletonComponent<QuestEventManager> {
 public:
  using Task = SQuesteventbasicDetailScore;
  static inline Event<> OnChangeEvent;  // the server told news, or something was taken

  using SingletonComponent::Initialize;
  void Initialize(const SQuesteventbasicData& _data);
  void Initialize_Enter();

  bool IsEventEnable(int32_t _eventID) const;
  bool IsCompleteEventAll(int32_t _eventID) const;
  bool IsRedDotEnable_Event(int32_t _eventID) const;
  bool IsRedDotEnable_Category(int32_t _eventID, int32_t _categoryIndex) const;

  static RowList<TableData_Questeventbasiccategory> GetCategoryList(int32_t _eventID);
  std::vector<Task> GetDetailList(int32_t _eventID, int32_t _categoryIndex) const;  // what can be taken first, what has been last
  static QuestState GetItemState(const Task& _task);
  std::pair<int32_t, int32_t> GetCategoryCompleteCount(int32_t _eventID, int32_t _categoryIndex) const;  // taken, and all
  bool IsCategoryCompleteTake(int32_t _eventID, int32_t _categoryIndex) const;
  bool IsCategoryCompleteTakeEnable(int32_t _eventID, int32_t _categoryIndex) const;

  void TakeReward(const Task& _task);
  void TakeCompleteReward(int32_t _eventID, int32_t _categoryIndex);

 private:
  void AwakeInstance() override;
  void OnServerChange(ServerChangeType _type);
  void TellChange();
  bool BeginTaking(int32_t _eventID);
  void EndTaking(const std::optional<SProperty>& _gain);

  SQuesteventbasicData m_data;
  bool m_isTaking = false;

  FIELDS(QuestEventManager, SingletonComponent<QuestEventManager>);
};
