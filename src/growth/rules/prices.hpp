#pragma once
#include "growth/rules/growth_state.hpp"

#include <functional>

// What growth costs, level by level. The button shows it, the game looks whether the player can pay it, and the rule takes it.
namespace Growth {

struct Price {
  CurrencyType currency = CurrencyType::None;
  BigInteger amount;
  bool operator==(const Price&) const = default;
};

// From this level to the next.
Price HeroPrice(int32_t _level);
Price StatPrice(StatusType _stat, int32_t _level);
Price EquipmentPrice(int32_t _id, int32_t _level);
Price SkillPrice(int32_t _id, int32_t _level);
Price CompanionPrice(int32_t _id, int32_t _level);
Price TranscendencePrice(StatusType _stat, int32_t _level);
Price JewelPrice(int32_t _id, int32_t _level);
Price JewelRankPrice(int32_t _rank);
Price RelicPrice(int32_t _total);  // of one pick, with so many levels of all relics
Price StarPrice(ConstellationType _sign, int32_t _star);
Price ProficiencyPrice(int32_t _id, int32_t _level);
Price EnchantPrice(int32_t _overleap, StatusType _stat, int32_t _level);
Price AwakenPowerPrice(const GrowthState& _state, int32_t _preset, bool _isConfirmed);  // more for each locked option

using PriceOf = std::function<Price(int32_t level)>;
Price SumOf(int32_t _level, int32_t _count, const PriceOf& _price);  // of so many levels from this one on; of none in no currency

}
