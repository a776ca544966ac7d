#pragma once
#include "base/event.hpp"
#include "battle/basics/battle_object_stat.hpp"

// What counts in a fight: an object's own values and all that buffs add, within the limits of the tables.
class BattleObjectStat_Total : public BattleObjectStat {
 public:
  void Renew(const BattleObjectStat& _sum);

  // Before, now. A renewal may raise it twice: for the bare sum, then with its percentages.
  Event<const BigInteger&, const BigInteger&> maxHPChanged;

 private:
  void SetMaxHealthPoint(const BigInteger& _value);
  uint32_t m_renewals = 0;
};
