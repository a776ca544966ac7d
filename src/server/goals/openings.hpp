#pragma once
#include "server/services.hpp"

// When events run. The tables hold no dates: they come from the calendar in the server's settings, and from administrators.
namespace Server {

// An open screen does not close by itself: what it shows may be taken for so many seconds after the end.
constexpr double LateGuests = 3600;

RECORD(Opening, Record, (ServerChangeType, kind) (int32_t, id) (DateTime, start) (DateTime, end) (int32_t, value));

namespace Openings {
// Each event of this kind that runs now, or ended less than so many seconds ago.
std::vector<Opening> Running(const Services& _services, ServerChangeType _kind, double _late = 0);
std::optional<Opening> Find(const Services& _services, ServerChangeType _kind, int32_t _id, double _late = 0);

void Open(Services& _services, ServerChangeType _kind, int32_t _id, double _seconds, int32_t _value = 0);
bool Close(Services& _services, ServerChangeType _kind, int32_t _id);  // false: it does not run

void TellChanges(Services& _services);  // once a second: everybody hears what has begun or ended
}

}
