#pragma once
#include "base/date_time.hpp"

std::string DateText(const DateTime& _moment);  // to the minute, as the player's language writes it
