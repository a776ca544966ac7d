#pragma once
#include "battle/basics/enums.hpp"
#include "net/protocol/battle_states.hpp"

// The hero as the tables have him before all growth, with the first active skills of both styles, and with these companions.
// His attack and health, and theirs, are as many times as high.
Share::Define::SVerifyPlayer BasicPlayer(TeamForce _team, const std::vector<int32_t>& _companions = {}, int64_t _strength = 1);
