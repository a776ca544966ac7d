#include "server/store/clock.hpp"

#include <algorithm>
#include <ctime>

namespace Server {

DateTime Clock::Exact() const { return (m_virtualStart ? m_virtualStart->AddSeconds(m_driven) : DateTime::UtcNow()).AddSeconds(m_offset); }

DateTime Clock::Now() const {
  const DateTime now = Exact();
  return DateTime(now.Year(), now.Month(), now.Day(), now.Hour(), now.Minute(), now.Second());
}

double Clock::Since(DateTime _time) const { return std::max(Now().SecondsSince(_time), 0.0); }

void Clock::Follow(double _sinceStart) { m_driven = std::max(m_driven, _sinceStart); }

double Clock::MachineOffset() {
  const std::time_t now = std::time(nullptr);
  std::tm local{};
  localtime_r(&now, &local);
  return static_cast<double>(local.tm_gmtoff) - (local.tm_isdst > 0 ? 3600 : 0);
}

}
