#pragma once
#include "balance/index/quests.hpp"

#include <string>

// How far the player is with one goal: a quest, a lock, a step of a pass, an offer. It holds only the key and always reads what
// is true now, so copy and keep it. A goal without a key, or with one that no table has, is always reached.
class QuestUserData {
 public:
  QuestUserData() = default;
  explicit QuestUserData(std::string _key) : m_key(std::move(_key)) {}
  bool operator==(const QuestUserData&) const = default;

  const std::string& Key() const { return m_key; }
  bool IsPossibleClear() const;  // the present step is reached
  bool IsMaxStep() const;        // a quest that is done and paid
  int64_t GetAmount() const;
  int64_t GetMaxAmount() const;
  int32_t PossibleGainRewardCount() const;  // how often a repeat quest would pay now
  std::string GetLocalize() const;          // what is asked, in the player's language
  ConditionType CurrentStepType() const;
  bool IsAmountShown() const;                      // whether an amount says anything about goals of this kind
  RowPtr<TableData_QuestBase> QuestTable() const;  // empty for what is no quest

 private:
  std::string m_key;
};
