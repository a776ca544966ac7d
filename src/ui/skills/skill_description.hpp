#pragma once
#include <cstdint>
#include <string>
#include <vector>

// What skills do, in words.
namespace SkillDescription {
std::string Effect(int32_t _skillID, const std::vector<std::string>& _arguments = {});  // and how often it can be used
std::string Owned(int32_t _skillID);  // what it brings without being used; a blank for nothing
std::string Level(int32_t _level);
std::string Bonus(int32_t _level);  // nothing for 0
std::vector<std::string> AwakenArguments(int32_t _awaken);
}
