#pragma once
#include "growth/rules/growth_state.hpp"

// All that the player can buy for his own growth without luck, as somebody buys who knows what it brings.
namespace Training {
void SpendAll();

// Who goes along, the best first.
constexpr int32_t Companions[] = {1012, 1009, 1010, 1011, 1003, 1006, 1007, 1008, 1002, 1001, 1004, 1005};
}
