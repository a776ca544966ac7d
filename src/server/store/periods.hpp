#pragma once
#include "balance/enums.hpp"
#include "base/date_time.hpp"

// Days, weeks and months, after which goods, passes and tickets start anew.
namespace Server {

bool HasBegunAnew(DurationType _period, DateTime _before, DateTime _today);  // a new week, month …
DateTime EndOf(DurationType _period, DateTime _today);                       // of the week, month … that runs
DurationType PeriodOf(TableData::Shop::LimitType _limit);                    // None: it never starts anew

}
