#pragma once
#include "growth/rules/conditions.hpp"
#include "server/people/player.hpp"
#include "server/store/tally.hpp"

// How far a player is with the goals of quests, passes, events and offers, by the server's own count.
namespace Server {

// What has to be counted counts from _since on: a copy of the player's tally of back then, or nothing for his first day.
int64_t AmountOf(const Player& _player, const Growth::Goal& _goal, const Tally& _since = {});
bool IsReached(const Player& _player, const Growth::Goal& _goal, const Tally& _since = {});
bool IsReached(const Player& _player, const std::string& _key, const Tally& _since = {});  // its first step

// What happens on the screen alone, where no request tells of it: believed once the player claims it.
bool IsBelieved(ConditionType _type);

}
