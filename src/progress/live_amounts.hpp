#pragma once
#include "growth/rules/conditions.hpp"

// Amounts of goals that nobody counts, because a feature knows them at any time. It enters them with one line beside its
// manager, and tells when one has changed: Progress::Get().Count(ConditionType::Stage, 1).
//   LIVE_AMOUNT(StyleAutoActive, [](const Growth::Goal&) -> int64_t { return …; });
namespace LiveAmounts {
using Amount = int64_t (*)(const Growth::Goal& goal);

bool Add(ConditionType _type, Amount _amount);
Amount Find(ConditionType _type);  // null for what is counted
}

#define LIVE_AMOUNT(Type, function) [[maybe_unused]] static const bool Type##IsLive = LiveAmounts::Add(ConditionType::Type, function)
