#pragma once
#include "server/people/player.hpp"

// Hot times: for a while kills on the road bring more of everything.
namespace Server {

// What runs now. From this answer on the game draws its kills with it, so the player's are paid with it as well.
List<SHottime> TellHotTimes(Player& _player);
int32_t HotTimePercent(const PlayerState& _state, DateTime _since);  // for kills since then

}
