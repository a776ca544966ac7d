#include "server/store/kept_clock.hpp"

#include "server/store/shared_state.hpp"

namespace Server {

namespace {

constexpr const char* Name = "clock";
RECORD(ClockRecord, Record, (double, offset) (double, moved));  // seconds

}

Clock KeptClock(Database& _database, const Settings& _settings) {
  std::optional<ClockRecord> clock = SharedState::Read<ClockRecord>(_database, Name);
  if (!clock) {
    clock.emplace().offset = Clock::MachineOffset();
    SharedState::Write(_database, Name, *clock);
  }
  const double offset = _settings.clock ? 0 : _settings.utcoffset ? *_settings.utcoffset * 3600 : clock->offset;
  return Clock(offset + clock->moved, _settings.clock);
}

void MoveClock(Services& _services, double _seconds) {
  ClockRecord clock = SharedState::Read<ClockRecord>(_services.database, Name).value_or(ClockRecord());
  clock.moved += _seconds;
  SharedState::Write(_services.database, Name, clock);
  _services.database.AfterCommit([&_services, _seconds] { _services.clock.Advance(_seconds); });
}

}
