#pragma once
#include "base/date_time.hpp"

#include <string>
#include <vector>

// Days, hours and minutes that are left: what "ui_common_w_remaintime" shows. All are 0 when the time is over.
std::vector<std::string> TimeUntil(DateTime _end);
