#pragma once
#include "script/veteran/errands.hpp"

ENUM(SparkUse, (Summons, 0) (Tickets) (Clothes) (Keeps));  // what he spends most of his sparks on

// What the server alone can sell: summons, products, and growth by luck.
class Spending : public Component {
 public:
  SparkUse sparks = SparkUse::Summons;

  Routine SpendAll(Errands& _errands, int32_t _day);

 private:
  void UseTickets(Errands& _errands) const;
  void SpendSparks(Errands& _errands, int32_t _day);
  BigInteger BuyPacks(Errands& _errands, const BigInteger& _purse) const;
  BigInteger BuyDungeonTickets(Errands& _errands, BigInteger _purse) const;
  void Summon(Errands& _errands, BigInteger _purse);

  size_t m_turn = 0;  // of the kinds of summons

  FIELDS(Spending, Component);
};
