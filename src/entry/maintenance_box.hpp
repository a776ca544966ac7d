#pragma once
#include "net/protocol/player_states.hpp"

// The server is closed for a while: says why and until when. Then the game ends, with the page that tells more.
void ShowMaintenance(const Share::Define::SMaintenance& _maintenance);
