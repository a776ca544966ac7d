#pragma once
#include "net/protocol/player_states.hpp"
#include "server/people/player.hpp"

namespace Server {

List<SGoods> PurchaseCounts(const PlayerState& _state);
List<SEventShop> EventShops(const Services& _services);  // those that are open
void RenewGoods(Player& _player, DateTime _dayBefore);   // a day began: limits whose period is over start again

}
