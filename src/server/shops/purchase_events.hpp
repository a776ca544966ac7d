#pragma once
#include "server/people/player.hpp"

namespace Server {

void CountPurchase(Player& _player);      // something was bought for sparks
void EndPurchaseEvents(Player& _player);  // a day begins: those with nothing left to take go
SPurchaseEvent PurchaseEventsOf(const Player& _player);

}
