#include "server/store/settings.hpp"

#include "base/errors.hpp"
#include "server/web/network.hpp"

#include <algorithm>
#include <cmath>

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

void Need(bool _isRight, const char* _rule) {
  if (!_isRight) throw BadInput(std::string("server settings: ") + _rule);
}
bool AreInOrder(std::initializer_list<int32_t> _numbers) { return std::ranges::is_sorted(_numbers); }

}

void Settings::Check() const {
  Need(AreInOrder({0, port, 65535}), "port is a number from 0 to 65535");
  Need(std::abs(utcoffset.value_or(0)) <= 24, "utcoffset is in hours");
  const bool isWeb = publicurl.starts_with("http://") || publicurl.starts_with("https://");
  Need(publicurl.empty() || (isWeb && !publicurl.ends_with('/')), "publicurl begins with http:// or https:// and ends without a slash");
  for (const std::string& proxy : proxies) Need(Network::Parse(proxy).has_value(), "proxies are addresses or networks, like 172.17.0.0/16");
  Need(!areas.empty(), "there is no area to play in");
  for (const Area& area : areas) {
    Need(AreInOrder({1, area.number, 10}), "areas have numbers from 1 to 10");
    Need(std::ranges::count(areas, area.number, &Area::number) == 1, "two areas have the same number");
  }
  for (const CalendarEntry& entry : calendar) {
    if (entry.weekdays.empty())
      Need(AreInOrder({1, entry.firstday, entry.lastday, 31}), "calendar: firstday to lastday are days of a month");
    else Need(AreInOrder({0, entry.fromhour, entry.tohour - 1, 23}), "calendar: fromhour to tohour are hours of one day");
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
