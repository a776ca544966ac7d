#pragma once
#include "battle/units/unit_state_base.hpp"

// What units do apart from skills. Throws std::logic_error for a state that has no class of its own.
std::unique_ptr<UnitStateBase> NewUnitState(UnitState _state, UnitBase& _owner);
