#include "server/goals/openings.hpp"

#include "server/store/shared_state.hpp"
#include "server/web/game_hub.hpp"

#include <algorithm>
#include <set>

namespace Server {

namespace {

constexpr const char* Name = "openings";
constexpr int32_t LongestRun = 32;  // days

// What administrators have opened and closed. A closed run of the calendar stands here, too, with its earlier end.
RECORD(OpeningRecord, Record, (List<Opening>, changed) (List<Opening>, told));  // told: what everybody knows to run

bool IsSame(const Opening& _a, const Opening& _b) { return _a.kind == _b.kind && _a.id == _b.id && _a.start == _b.start; }

std::optional<Opening> RunAt(const CalendarEntry& _entry, DateTime _time) {
  Opening run;
  run.kind = static_cast<ServerChangeType>(_entry.kind);
  run.id = _entry.id;
  run.value = _entry.value;
  if (_entry.weekdays.empty()) {
    if (_time.Day() < _entry.firstday || _time.Day() > _entry.lastday) return {};
    run.start = DateTime(_time.Year(), _time.Month(), _entry.firstday);
    const DateTime nextMonth(_time.Year() + _time.Month() / 12, _time.Month() % 12 + 1, 1);
    run.end = std::min(run.start.AddDays(_entry.lastday - _entry.firstday + 1), nextMonth);
    return run;
  }
  if (std::ranges::find(_entry.weekdays, _time.DayOfWeek()) == _entry.weekdays.end()) return {};
  run.start = _time.Date().AddSeconds(_entry.fromhour * 3600.0);
  run.end = _time.Date().AddSeconds(_entry.tohour * 3600.0);
  return run.start <= _time && _time < run.end ? std::optional(run) : std::nullopt;
}

std::vector<Opening> RunningAt(const Settings& _settings, const OpeningRecord& _record, DateTime _time, double _late) {
  std::vector<Opening> runs(_record.changed.begin(), _record.changed.end());
  for (const CalendarEntry& entry : _settings.calendar)
    for (const double ago : {0.0, _late})
      if (const auto run = RunAt(entry, _time.AddSeconds(-ago)))
        if (std::ranges::none_of(runs, [&](const Opening& _known) { return IsSame(_known, *run); })) runs.push_back(*run);
  std::erase_if(runs, [&](const Opening& _run) { return _time < _run.start || _time >= _run.end.AddSeconds(_late); });
  return runs;
}

OpeningRecord ReadRecord(const Services& _services) {
  return SharedState::Read<OpeningRecord>(_services.database, Name).value_or(OpeningRecord());
}

}

std::vector<Opening> Openings::Running(const Services& _services, ServerChangeType _kind, double _late) {
  std::vector<Opening> runs = RunningAt(_services.settings, ReadRecord(_services), _services.clock.Now(), _late);
  std::erase_if(runs, [_kind](const Opening& _run) { return _run.kind != _kind; });
  std::ranges::sort(runs, [](const Opening& _a, const Opening& _b) {
    return std::tuple(_a.id, -_a.value, _b.end) < std::tuple(_b.id, -_b.value, _a.end);
  });
  const auto [first, last] = std::ranges::unique(runs, {}, &Opening::id);  // the best of each stays
  runs.erase(first, last);
  return runs;
}

std::optional<Opening> Openings::Find(const Services& _services, ServerChangeType _kind, int32_t _id, double _late) {
  for (const Opening& run : Running(_services, _kind, _late))
    if (run.id == _id) return run;
  return {};
}

void Openings::Open(Services& _services, ServerChangeType _kind, int32_t _id, double _seconds, int32_t _value) {
  Close(_services, _kind, _id);
  OpeningRecord record = ReadRecord(_services);
  Opening run;
  run.kind = _kind;
  run.id = _id;
  run.start = _services.clock.Now();
  run.end = run.start.AddSeconds(_seconds);
  run.value = _value;
  std::erase_if(record.changed.Edit(), [&](const Opening& _old) { return IsSame(_old, run) || _old.end.AddDays(LongestRun) < run.start; });
  record.changed.push_back(run);
  SharedState::Write(_services.database, Name, record);
  TellChanges(_services);
}

bool Openings::Close(Services& _services, ServerChangeType _kind, int32_t _id) {
  OpeningRecord record = ReadRecord(_services);
  const DateTime now = _services.clock.Now();
  bool isClosed = false;
  for (Opening run : RunningAt(_services.settings, record, now, 0)) {
    if (run.kind != _kind || run.id != _id) continue;
    std::erase_if(record.changed.Edit(), [&](const Opening& _old) { return IsSame(_old, run); });
    run.end = now;
    record.changed.push_back(run);
    isClosed = true;
  }
  if (!isClosed) return false;
  SharedState::Write(_services.database, Name, record);
  TellChanges(_services);
  return true;
}

void Openings::TellChanges(Services& _services) {
  OpeningRecord record = ReadRecord(_services);
  const List<Opening> old = record.told, current(RunningAt(_services.settings, record, _services.clock.Now(), 0));
  std::set<ServerChangeType> changed;
  const auto compare = [&](const List<Opening>& _runs, const List<Opening>& _others) {
    for (const Opening& run : _runs)
      if (std::ranges::none_of(_others, [&](const Opening& _other) { return IsSame(run, _other); })) changed.insert(run.kind);
  };
  compare(old, current);
  compare(current, old);
  if (changed.empty() && !old.IsAbsent()) return;
  if (!old.IsAbsent())  // the first start of all tells nobody
    for (const ServerChangeType kind : changed) _services.gameHub.PushAll(kind);
  record.told = current;
  SharedState::Write(_services.database, Name, record);
}

}
