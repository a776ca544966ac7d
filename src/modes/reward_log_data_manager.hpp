#pragma once
#include "balance/wealth_value.hpp"
#include "base/date_time.hpp"
#include "base/type_info.hpp"
#include "core/singleton_data.hpp"

ENUM(RewardLogType, (None, 0) (Stage) (Sleep) (Length));

// What the endless walk has yielded since the log began.
struct RewardLogData {
  std::vector<WealthValue> rewards;  // merged, in the order in which they first came
  DateTime start = DateTime::Now();  // on the computer's clock
  int64_t killCount = 0;
  double GetTime() const { return DateTime::Now().SecondsSince(start); }
};

// One log since the game began or the player emptied it, and one since it fell asleep.
class RewardLogDataManager : public SingletonData<RewardLogDataManager> {
 public:
  const RewardLogData& GetLogData(RewardLogType _type) { return m_logs[_type]; }
  void Clear(RewardLogType _type) { m_logs[_type] = {}; }
  void AddKill(const std::vector<WealthValue>& _rewards);

 private:
  std::map<RewardLogType, RewardLogData> m_logs;
};
