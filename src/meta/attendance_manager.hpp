#pragma once
#include "base/action.hpp"
#include "core/singleton_data.hpp"
#include "net/protocol/meta_requests.hpp"

// Presents for coming back: the calendars that run for the player, how many of their days he came, and how many he has taken.
class AttendanceManager : public SingletonData<AttendanceManager> {
 public:
  void Account_Initialize(const SAttendanceData& _data);
  const List<SAttendanceScore>& GetCurrentEnableScoreList();  // without those that are over
  const SAttendanceScore* GetAttendanceScore(int32_t _id) const;
  const DateTime* GetDateTime(int32_t _id) const;  // null: it has no end
  bool IsTakeEnable(int32_t _id) const;
  bool IsEnableRedDot() const;
  bool IsLatestTakeDay(int32_t _id, int32_t _day) const;  // the last press or visit brought it

  void TakeRewards(int32_t _id, Action<> _onComplete);  // all days that he came; they arrive by mail
  void Unlock(int32_t _id, int32_t _count, Action<> _onComplete);

  void OpenAttendancePopup();         // if it has something
  void ReserveOpenAttendancePopup();  // … as soon as the player walks the road with nothing open

 private:
  void Update(const SAttendanceScore& _score);

  SAttendanceData m_data;
  std::map<int32_t, std::pair<int32_t, int32_t>> m_latestTake;  // the days after the first, up to the second
  bool m_isAsking = false;
};
