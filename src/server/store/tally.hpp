#pragma once
#include "balance/enums.hpp"

// What quests and other goals count. Elements narrow a goal down: "Gacha:Weapon".
namespace Server {

using Tally = std::map<std::string, int64_t>;
std::string TallyKey(ConditionType _type, const std::vector<std::string>& _elements = {});

}
