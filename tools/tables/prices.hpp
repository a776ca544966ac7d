#pragma once
#include <string>
#include <vector>

// What levels cost and how likely things are, by the formulas that game and server use. Both throw for a name that has none.
extern const char* const PriceNames;
extern const char* const ChanceNames;
void PrintPrice(const std::string& _name, int32_t _level, int32_t _count);
void PrintChance(const std::string& _name, int32_t _level);
