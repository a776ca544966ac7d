#pragma once
#include "balance/dungeon_tables.hpp"
#include "balance/enums.hpp"

// What season buffs cost. The game shows the price and the server takes it, so both reckon it here.
namespace Season {
// The battle knows passive skills and their levels: each level of a buff is so many of its skill, the tenth the highest.
constexpr int32_t SkillLevels = 60;

int32_t BuffPrice(const TableData_Seasondungeonbuff& _buff, int32_t _level);  // of this level alone
int32_t RerollPrice();
CurrencyType RerollCurrency();  // as it is shown
}
