#pragma once
#include "base/date_time.hpp"
#include "engine/ui/localize_string.hpp"

// How long a week still goes, "26h 5m"; "Counting" in the hour after it. False when that is over, too: there is a new week.
bool ShowTimeLeft(LocalizeString& _label, DateTime _end);
