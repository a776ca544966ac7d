#pragma once
#include "balance/dungeon_tables.hpp"
#include "balance/enums.hpp"

// What season buffs cost. The game shows the price and the server takes it, so both reckon it here.
namespace Season {
int32_t BuffPrice(const TableData_Seasondungeonbuff& _buff, int32_t _level);  // of this level alone
int32_t RerollPrice();
CurrencyType RerollCurrency();  // as it is shown
}
