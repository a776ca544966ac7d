#include "progress/running_events.hpp"

#include <map>

namespace RunningEvents {
static std::map<EventType, IsRunning>& All() {
  static std::map<EventType, IsRunning> all;
  return all;
}

bool Add(EventType _type, IsRunning _isRunning) { return All().emplace(_type, _isRunning).second; }

IsRunning Find(EventType _type) {
  const auto found = All().find(_type);
  return found == All().end() ? nullptr : found->second;
}
}
