#pragma once
#include "server/store/player_store.hpp"

namespace Server {

// How records that earlier versions have saved become today's, step by step.
std::vector<StateUpgrade> StateUpgrades();

}
