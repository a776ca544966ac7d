#include "server/store/week.hpp"

namespace Server {

namespace {

constexpr int32_t Days = 7;
constexpr double Hour = 60 * 60;
constexpr double Early = 5;  // a screen whose clock is a little ahead would ask again and again

}

Week Week::Of(int32_t _number) {
  const DateTime start = DateTime(2024, 1, 1).AddDays(_number * Days);
  return {_number, start, start.AddDays(Days).AddSeconds(-Hour)};
}
Week Week::At(DateTime _time) {
  return Of(static_cast<int32_t>(_time.AddSeconds(Early).SecondsSince(DateTime(2024, 1, 1)) / (Days * 24 * Hour)));
}
bool Week::IsCounting(DateTime _now, double _grace) const {
  return _now.SecondsSince(end) >= _grace && _now.SecondsSince(end) < Hour - _grace;
}

bool Week::IsScored(int32_t _number, DateTime _now) {
  return At(_now).number == _number && _now.SecondsSince(Of(_number).end) < TimeToFinish;
}

}
