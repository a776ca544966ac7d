#pragma once
#include "server/services.hpp"
#include "server/store/shared_state.hpp"

// What runs always, unless the tables or an administrator have switched it off. His word counts until he takes it back.
namespace Server::Switches {

enum class Kind { PassGroup, Calendar };
RECORD(Switched, Record, (std::map<int32_t, bool>, ison));

inline const char* NameOf(Kind _kind) { return _kind == Kind::PassGroup ? "pass groups" : "calendars"; }

inline bool IsOn(const Services& _services, Kind _kind, int32_t _id, bool _byTables) {
  const std::optional<Switched> switched = SharedState::Read<Switched>(_services.database, NameOf(_kind));
  if (!switched) return _byTables;
  const auto found = switched->ison.find(_id);
  return found == switched->ison.end() ? _byTables : found->second;
}

inline void Set(Services& _services, Kind _kind, int32_t _id, bool _isOn) {
  Switched switched = SharedState::Read<Switched>(_services.database, NameOf(_kind)).value_or(Switched());
  switched.ison[_id] = _isOn;
  SharedState::Write(_services.database, NameOf(_kind), switched);
}

}
