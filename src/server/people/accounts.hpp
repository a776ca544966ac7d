#pragma once
#include "server/people/player.hpp"

namespace Server {

// Accounts, their players in the areas, and who may go on.
namespace Accounts {

// Throws a Refusal for a player who may not go on: maintenance, ban, deletion.
void Admit(Services& _services, int64_t _player);
bool IsAdministrator(Services& _services, int64_t _player);
void MakeAdministrator(Services& _services, int64_t _player);

std::optional<SMaintenance> Maintenance(Services& _services);  // the running one, or the last
bool IsRunning(Services& _services, const std::optional<SMaintenance>& _maintenance);

void EndHubs(Services& _services, int64_t _player);  // after the commit: that game shall not go on

int64_t NewPlayer(Services& _services, int64_t _account, int32_t _area);  // returns the id
void DeletePlayer(Services& _services, int64_t _player);
void Delete(Services& _services, int64_t _account);
void DeleteOverdue(Services& _services);                                 // accounts whose time to think it over has passed
std::vector<int64_t> FindUnused(Services& _services, DateTime _before);  // away since then, and nothing cleared

}

}
