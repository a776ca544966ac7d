#pragma once
#include "core/data_storage.hpp"
#include "ui/framework/button_base.hpp"

// How many levels one press buys. The value of each member is that number.
using CharacterStatusMultiplyType = DataStorage::UserInterfaceCache::CharacterStatusMultiplyType;
TABS(CharacterStatusMultiplyBase, CharacterStatusMultiplyMenuBase, CharacterStatusMultiplyType);
