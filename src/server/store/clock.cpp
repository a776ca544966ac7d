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

// The smaller offset of January and July: south of the equator summer is in January, and Ireland calls its winter the saving.
double Clock::MachineOffset() {
  const auto offset = [](int _month) {
    std::tm local{};
    local.tm_year = DateTime::UtcNow().Year() - 1900;
    local.tm_mon = _month - 1;
    local.tm_mday = 1;
    local.tm_isdst = -1;
    std::mktime(&local);
    return static_cast<double>(local.tm_gmtoff);
  };
  return std::min(offset(1), offset(7));
}

}
