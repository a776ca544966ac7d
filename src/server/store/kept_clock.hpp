#pragma once
#include "server/services.hpp"

namespace Server {

// The clock goes on where it was, also after the server was off: it keeps the zone of its first start and whatever an
// administrator has moved it forward.
Clock KeptClock(Database& _database, const Settings& _settings);
void MoveClock(Services& _services, double _seconds);  // once the transaction is committed

}
