#include "growth/rules/prices.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/status.hpp"
#include "growth/rules/enchants.hpp"

using namespace TableManager;

namespace Growth {

Price HeroPrice(int32_t _level) { return {CurrencyType::Exp, Status::GetCurrentNeedExperience(_level)}; }
Price StatPrice(StatusType _stat, int32_t _level) {
  return {Status::GetBasicStatusGrowth(_stat)->RequireCurrency, Status::GetCurrentStatusPrice(_stat, _level, 1)};
}
Price EquipmentPrice(int32_t _id, int32_t _level) {
  return {Equipment::GetEquipmentBasic(_id)->CostRequireType, Equipment::GetEquipmentLevelCost(_id, _level, 0)};
}
Price SkillPrice(int32_t _id, int32_t _level) {
  return {Skill::FindSkillBaseWithID(_id)->CostRequireType, Skill::GetSkillLevelCost(_id, _level, 0)};
}
Price CompanionPrice(int32_t _id, int32_t _level) {
  return {Actor::FindPlayerCharacterWithID(_id)->CompanionLevelUpGoods, Companion::GetUpgradeCost(_id, _level, 0)};
}
Price TranscendencePrice(StatusType _stat, int32_t) {
  const TableData_Companiontranscendence& row = *Companion::GetCompanionTranscendenceWithStatusType(_stat);
  return {row.RequireCurrency, row.StatusCurrencyValue};
}
Price JewelPrice(int32_t _id, int32_t _level) { return {Jewel::GetJewelWithID(_id)->LevelUpGoods, Jewel::GetJewelCost(_id, _level, 0)}; }
Price JewelRankPrice(int32_t _rank) {
  const TableData_Jewelrank& row = *Jewel::GetJewelRankWithID(_rank);
  return {row.RankUpGoods, row.RankUpGoodsCount};
}
Price RelicPrice(int32_t _total) {
  return {FromText<CurrencyType>(Relic::GetRelicSettingValue(RelicSettingType::RelicsPickUpCostType)).value(),
          Relic::GetRelicsCostCache(_total, 0)};
}
Price StarPrice(ConstellationType _sign, int32_t _star) {
  const auto row = Constellation::GetConstellationDetailWithPointNumber(_sign, _star);
  return row ? Price{row->EnchantGoods, row->EnchantCost} : Price();
}
Price ProficiencyPrice(int32_t _id, int32_t _level) {
  const TableData_Proficiencybasic& row = *Proficiency::GetProficiencyWithID(_id);
  return {row.LevelUpGoods, Proficiency::GetUpgradeCost(row, _level, 0)};
}
Price EnchantPrice(int32_t _overleap, StatusType _stat, int32_t _level) {
  return {Overleap::GetOverleapBasicWithLevel(_overleap)->CostRequireType, Overleap::GetEnchantUpgradeCost(_stat, _overleap, _level, 0)};
}
Price AwakenPowerPrice(const GrowthState& _state, int32_t _preset, bool _isConfirmed) {
  using enum OverleapSettingType;
  const auto setting = [](OverleapSettingType _type) { return BigInteger(Overleap::GetOverleapSettingValue_Int(_type)); };
  const auto preset = std::ranges::find(_state.preset.awakepower, _preset, &SAwakePowerPresetData::slot);
  const int32_t locked = preset == _state.preset.awakepower.end() ? 0 : LockedAwakenPowers(*preset);
  const BigInteger amount = _isConfirmed ? setting(AwakenPowerConfirmedCost) + setting(AwakenPowerConfirmedLockCost) * locked
                                         : setting(AwakenPowerBasicCost) + setting(AwakenPowerBasicLockCost) * locked;
  return {FromText<CurrencyType>(Overleap::GetOverleapSettingValue(AwakenPowerCurrency)).value(), amount};
}

Price SumOf(int32_t _level, int32_t _count, const PriceOf& _price) {
  Price sum;
  for (int32_t level = _level; level < _level + _count; level++) {
    const Price next = _price(level);
    sum = {next.currency, sum.amount + next.amount};
  }
  return sum;
}

}
