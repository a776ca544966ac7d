#include "ui/events/time_until.hpp"

#include "core/time_manager.hpp"

std::vector<std::string> TimeUntil(DateTime _end) {
  const auto minutes = static_cast<int64_t>(std::max(0.0, _end.SecondsSince(TimeManager::Instance().GetServerNow())) / 60);
  return {std::to_string(minutes / 1440), std::to_string(minutes / 60 % 24), std::to_string(minutes % 60)};
}
