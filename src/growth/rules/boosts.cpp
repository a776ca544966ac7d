#include "growth/rules/boosts.hpp"

#include "balance/index/passes.hpp"

#include <algorithm>

namespace Growth {

namespace {

const DateTime ForEver(2050, 12, 31, 23, 59, 59);

DateTime EndOf(const List<SStatusIncreaseBoost>& _boosts, int32_t _id) {
  const auto boost = std::ranges::find(_boosts, _id, &SStatusIncreaseBoost::tableid);
  return boost == _boosts.end() ? DateTime() : boost->endtime;
}

// As long as the first of them: there is no other way to light it.
DateTime EndOfAllTogether(const List<SStatusIncreaseBoost>& _boosts) {
  const auto& offers = TableManager::AdBuff::GetAdBuffShopList();
  DateTime end = offers.empty() ? DateTime() : ForEver;
  for (const TableData_Adbuffshop& offer : offers) end = std::min(end, EndOf(_boosts, offer.Reward.id));
  return end;
}

}

List<SStatusIncreaseBoost> BurningBoosts(const GrowthState& _state, DateTime _now) {
  const int32_t together = TableManager::AdBuff::GetAdBuffSettingValueInt(AdBuffTableSettingType::AllActiveBuff);
  std::vector<SStatusIncreaseBoost> burning;
  for (const SStatusIncreaseBoost& boost : _state.statusboosts)
    if (boost.endtime > _now && boost.tableid != together) burning.push_back(boost);
  SStatusIncreaseBoost all;
  all.tableid = together;
  all.endtime = EndOfAllTogether(_state.statusboosts);
  if (together != 0 && all.endtime > _now) burning.push_back(all);
  return List(std::move(burning));
}

void AddMinutes(GrowthState& _state, int32_t _boost, double _minutes, DateTime _now) {
  SStatusIncreaseBoost& boost = ItemOf(_state.statusboosts, _boost);
  boost.endtime = std::min(std::max(boost.endtime, _now).AddSeconds(_minutes * 60), ForEver);
}

void LightForEver(GrowthState& _state, DateTime _now) {
  for (const TableData_Adbuffshop& offer : TableManager::AdBuff::GetAdBuffShopList())
    AddMinutes(_state, offer.Reward.id, std::numeric_limits<int32_t>::max(), _now);
}

}
