#include "server/store/periods.hpp"

#include "server/store/clock.hpp"

namespace Server {

static DateTime Monday(DateTime _day) { return _day.AddDays(-((_day.DayOfWeek() + 6) % 7)); }

bool HasBegunAnew(DurationType _period, DateTime _before, DateTime _today) {
  switch (_period) {
    case DurationType::Daily: return _before != _today;
    case DurationType::Weekly: return Monday(_before) != Monday(_today);
    case DurationType::Monthly: return _before.Month() != _today.Month() || _before.Year() != _today.Year();
    default: return false;
  }
}

DateTime EndOf(DurationType _period, DateTime _today) {
  switch (_period) {
    case DurationType::Daily: return _today.AddDays(1);
    case DurationType::Weekly: return Monday(_today).AddDays(7);
    case DurationType::Monthly: return DateTime(_today.Year() + _today.Month() / 12, _today.Month() % 12 + 1, 1);
    default: return ForEver;
  }
}

DurationType PeriodOf(TableData::Shop::LimitType _limit) {
  using enum TableData::Shop::LimitType;
  switch (_limit) {
    case Daily: return DurationType::Daily;
    case Weekly: return DurationType::Weekly;
    case Month: return DurationType::Monthly;
    default: return DurationType::None;
  }
}

}
