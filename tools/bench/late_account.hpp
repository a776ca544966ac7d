#pragma once
#include "growth/rules/rule.hpp"

// An account that owns everything there is, nearly at its highest level. It needs the tables.
GrowthState LateAccount();
