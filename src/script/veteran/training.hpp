#pragma once
#include "growth/rules/growth_state.hpp"

// All that the player can buy for his own growth without luck, as somebody buys who knows what it brings.
namespace Training {
void SpendAll();
}
