#pragma once
#include "server/people/admission.hpp"

namespace Server {

// Accounts and their players in the areas.
namespace Accounts {

void EndHubs(Services& _services, int64_t _player);  // after the commit: that game shall not go on

int64_t NewPlayer(Services& _services, int64_t _account, int32_t _area);  // returns the id
void DeletePlayer(Services& _services, int64_t _player);
void Delete(Services& _services, int64_t _account);
void DeleteOverdue(Services& _services);  // accounts whose time to think it over has passed

// Accounts that were away since then and have cleared nothing. Some at a time, each time in a transaction, with a pause in which
// others are served. Returns how many there were.
int64_t DeleteUnused(Services& _services, DateTime _before, const std::function<void()>& _pause);

}

}
