#include "server/settings.hpp"

#include <algorithm>

namespace Server {

namespace {

CalendarEntry Monthly(ServerChangeType _kind, int32_t _id, int32_t _firstDay, int32_t _lastDay) {
  CalendarEntry entry;
  entry.kind = _kind;
  entry.id = _id;
  entry.firstday = _firstDay;
  entry.lastday = _lastDay;
  return entry;
}

CalendarEntry WeekendEvenings(ContentsType _contents, int32_t _percent) {
  CalendarEntry entry;
  entry.kind = ServerChangeType::Hottime;
  entry.id = static_cast<int32_t>(_contents);
  entry.value = _percent;
  entry.weekdays = {6, 0};
  entry.fromhour = 18;
  entry.tohour = 22;
  return entry;
}

}

Settings::Settings() {
  address = "127.0.0.1";
  powercuts = true;
  Area first;
  first.number = 1;
  first.badge = CommonBadgeType::New;
  first.seed = 20260101;
  areas.push_back(first);
  using enum ServerChangeType;
  calendar = {Monthly(Questeventbasic, 1, 1, 14), Monthly(Shop, static_cast<int32_t>(ShopType::EventShop), 1, 14),
              Monthly(Questeventbasic, 2, 16, 25), WeekendEvenings(ContentsType::Stage, 50)};
}

const Area* Settings::FindArea(int32_t _number) const {
  const auto area = std::ranges::find(areas, _number, &Area::number);
  return area == areas.end() ? nullptr : &*area;
}

}
