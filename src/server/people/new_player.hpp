#pragma once
#include "server/store/player_state.hpp"

namespace Server {

// A player as the first sign-in in an area makes one. The first load then begins the first day.
PlayerState MakePlayer(int64_t _id, int32_t _area, std::string_view _language, DateTime _now);

int32_t RandomSeed();  // 1 to 2147483646, and nobody can foresee it

}
