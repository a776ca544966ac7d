#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "growth/rules/growth_state.hpp"

// Jewels: levels up to what their rank allows, then the chance of a higher rank.
class JewelDataManager : public SingletonData<JewelDataManager> {
 public:
  static inline Event<> OnChangeJewelEvent;

  SJewel GetJewel(int32_t _id) const;
  bool IsPossibleAwaken(int32_t _id) const;  // all levels of its rank are reached
  bool IsCurrentMaxLevel(int32_t _id) const { return IsPossibleAwaken(_id); }
  bool IsMaxRank(int32_t _id) const;
  bool IsComplete(int32_t _id) const { return IsMaxRank(_id) && IsPossibleAwaken(_id); }  // the highest rank has levels of its own
  CurrencyType GetUpgradeCurrencyType(int32_t _id) const;
  bool IsValidUpgradeCost(int32_t _id, int32_t _offset) const;
  std::string GetJewelUpgradeCostMeasure(int32_t _id, int32_t _offset) const;
  CurrencyType GetAwakenCurrencyType(int32_t _id) const;
  bool IsValidAwakenCost(int32_t _id, int32_t _offset) const;
  std::string GetJewelAwakenCostMeasure(int32_t _id, int32_t _offset) const;
  float GetAwakenRatio(int32_t _id, int32_t _offset) const;  // the chance
  bool IsPossibleReddotCondition(int32_t _id) const;
  bool IsPossibleReddotCondition() const;  // of any jewel

  void Send_JewelUpgrade(int32_t _id, Action<> _callback);
  void Send_JewelRankUp(int32_t _id, Action<bool> _callback);  // hears whether it worked
};
