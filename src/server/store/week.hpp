#pragma once
#include "base/date_time.hpp"

namespace Server {

// World boss and duels are measured from Monday to Sunday evening; in the hour after that, places are counted and nobody fights.
struct Week {
  static constexpr double TimeToFinish = 10 * 60;  // seconds for fights that are under way at the end
  int32_t number;
  DateTime start, end;

  static Week Of(int32_t _number);
  static Week At(DateTime _time);
  bool IsCounting(DateTime _now, double _grace = 0) const;  // _grace: seconds at both ends in which fights still begin
  static bool IsScored(int32_t _number, DateTime _now);     // a fight of that week still moves its scores and points
};

}
