#pragma once
#include "net/protocol/player_states.hpp"
#include "server/services.hpp"

// Who may go on, and who may do more than others.
namespace Server::Accounts {

// Throws a Refusal for a player who may not go on: maintenance, ban, deletion.
void Admit(Services& _services, int64_t _player);
bool IsAdministrator(Services& _services, int64_t _player);
void MakeAdministrator(Services& _services, int64_t _player);

RECORD(MaintenanceRecord, SMaintenance, (bool, isover));            // whatever a clock says later that was ahead then
std::optional<MaintenanceRecord> Maintenance(Services& _services);  // the running one, or the last
bool IsRunning(Services& _services, const std::optional<MaintenanceRecord>& _maintenance);

}
