#pragma once
#include "server/people/player.hpp"

namespace Server {

SSurpriseShopData SurpriseOffers(const Player& _player);  // those that wait, those that are open, and the rest

}
