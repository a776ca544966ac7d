#pragma once
#include "balance/index/skins.hpp"
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "growth/rules/growth_state.hpp"

// Proficiencies: who owns every item of a set can raise the stat that belongs to it.
class ProficiencyDataManager : public SingletonData<ProficiencyDataManager> {
 public:
  static inline Event<int32_t> OnChangeEvent;

  int32_t GetLevel(int32_t _id) const;
  bool IsMaxLevel(int32_t _id) const;
  BigInteger GetRequireCost(int32_t _id) const;
  bool IsNotEnoughCost(int32_t _id) const;
  bool IsConditionProficiency(int32_t _id) const;
  bool IsUseItemIndex(int32_t _id, int32_t _index) const;
  bool IsPossibleUpgrade(int32_t _id) const;
  bool IsPossibleUpgradeAll() const;
  bool IsPossibleUpgradeAll(ProficiencyType _type) const;
  std::pair<StatusType, BigInteger> GetProficiencyStatusBigInteger(int32_t _id, int32_t _offset) const;
  std::pair<StatusType, double> GetProficiencyStatusDouble(int32_t _id, int32_t _offset) const;

  void Send_LevelUp(int32_t _id, Action<> _callback);

 private:
  bool IsPossibleUpgradeAny(const RowList<TableData_Proficiencybasic>& _rows) const;
};
