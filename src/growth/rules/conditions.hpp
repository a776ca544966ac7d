#pragma once
#include "growth/rules/growth_state.hpp"

// Goals of quests, locks, passes and events: what they ask, and how far the player is as far as that follows from his state.
// What has to be counted is known to whoever counts.
namespace Growth {

// One step of a goal as its table writes it: "R,1,5" asks for five of grade R 1.
struct Goal {
  ConditionType type = ConditionType::None;
  std::vector<std::string> parts = {};     // all of the value
  std::vector<std::string> elements = {};  // what narrows it down, as it is counted
  int64_t target = 0;                      // one that nobody can read is never reached

  template <class T>
  T Part(size_t _index) const {
    return _index < parts.size() ? FromText<T>(parts[_index]).value_or(T{}) : T{};
  }
  bool Counts(const std::vector<std::string>& _elements) const { return elements.empty() || elements == _elements; }
};
Goal ReadGoal(ConditionType _type, const std::string& _value);
std::vector<Goal> GoalsOf(const std::string& _key);  // one for each step; none for a key that no table has: always reached

// How far the player is: a level, a stage. None for kinds that do not follow from his state.
std::optional<int64_t> AmountOf(const GrowthState& _state, const Goal& _goal, DateTime _now = {});

bool IsReached(const GrowthState& _state, const std::string& _key, DateTime _now = {});  // of goals that open something
bool IsOpen(const GrowthState& _state, ContentsType _contents);

int32_t FriendshipLevel(const GrowthState& _state);  // all levels of companions together

struct Affection {
  int32_t level = 0;   // the row of the table that it stands at
  int32_t points = 0;  // toward the next one; after the last they only add up
};
Affection AffectionOf(int32_t _lovePoints);  // of a companion that was given so many

}
