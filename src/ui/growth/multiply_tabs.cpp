#include "ui/growth/multiply_tabs.hpp"

REGISTER(Component, CharacterStatusMultiplyBase);
REGISTER(Component, CharacterStatusMultiplyMenuBase);
