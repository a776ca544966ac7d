#pragma once
#include "growth/rules/growth_state.hpp"

// Goals that open things, as far as they follow from the player's state. What has to be counted is known to quests alone.
namespace Growth {

// How far the player is: a level, a stage. None for kinds that have to be counted.
std::optional<int64_t> AmountOf(const GrowthState& _state, ConditionType _type, const std::vector<std::string>& _elements);

bool IsReached(const GrowthState& _state, const std::string& _key, DateTime _now = {});  // of goals that open something
bool IsOpen(const GrowthState& _state, ContentsType _contents);

int32_t FriendshipLevel(const GrowthState& _state);  // all levels of companions together

struct Affection {
  int32_t level = 0;   // the row of the table that it stands at
  int32_t points = 0;  // toward the next one; after the last they only add up
};
Affection AffectionOf(int32_t _lovePoints);  // of a companion that was given so many

}
