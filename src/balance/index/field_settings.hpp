#pragma once
#include "balance/common_enums.hpp"

#include <string>

// Texts by name; each caller reads its own. They throw BadInput for a name that the table lacks.
namespace TableManager {
const std::string& FindBattleSettingValue(const std::string& _name);
const std::string& FindFieldSettingValue(ContentsType _type, const std::string& _name);
}
