#pragma once
#include "base/big_integer.hpp"
#include "base/event.hpp"
#include "net/protocol/battle_states.hpp"

// The totals of all growth. They follow every step by themselves.
namespace Helper_Calculate {
inline Event<> OnRefreshCalculate;  // raised when they are other than before: whoever shows or fights with them reads them anew
void RefreshAll();
}

namespace CalculateManager::TotalPower {
BigInteger GetTotalPowerAll();  // of the player and those who go with him
}

namespace CalculateManager::VerifyTotalPower {
BigInteger ExportSVerifyPlayerTotalPower(const SVerifyPlayer& _verifyData);  // of any player ready for battle
}
