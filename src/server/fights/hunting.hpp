#pragma once
#include "growth/rules/hunt.hpp"
#include "server/people/player.hpp"

namespace Server {

// Pays the kills that a client reports and has already credited itself: at most as many as there can have been since the last
// time. The others wait for room; a client that could pass over kills would pick the best ones.
void SettleKills(Player& _player, int32_t _reported);

// With boosts that still ran at that time: those that ended since count until the game has seen it.
Hunt::Bonus BonusOf(const Player& _player, DateTime _since);

}
