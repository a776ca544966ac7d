#pragma once
#include "balance/wealth_value.hpp"
#include "net/protocol/mode_states.hpp"

// What one kill on the road brings. The game credits it at once, the server when the kill is reported; both reckon it here.
namespace Hunt {

// What raises rewards: factors for gold and experience, and percents for everything while a hot time runs.
struct Bonus {
  double gold = 1;
  double exp = 1;
  int32_t hottime = 0;
};

// Of the kill with this number, on a stage that exists. Each amount is cut to whole numbers kill by kill: never multiply a sum.
std::vector<WealthValue> KillRewards(int32_t _stageId, int32_t _baseseed, int32_t _kill, const Bonus& _bonus);

void Raise(std::vector<WealthValue>& _rewards, const Bonus& _bonus);  // those of one kill

}
