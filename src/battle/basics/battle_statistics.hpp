#pragma once
#include "base/big_integer.hpp"
#include "battle/basics/enums.hpp"

#include <array>

// What the sides have done to each other in this battle.
class BattleStatistics {
 public:
  struct Side {
    int32_t kills = 0, deaths = 0;
    BigInteger damage, damaged;  // dealt and taken; not counted in the idle battle, which never ends
  };
  void Reset(bool _countsDamage) {
    m_sides = {};
    m_countsDamage = _countsDamage;
  }
  void AddDeathCount(TeamForce _dead, TeamForce _killer) {  // None for a death without an attacker
    At(_dead).deaths++;
    if (_killer != TeamForce::None) At(_killer).kills++;
  }
  void AddDamageAmount(TeamForce _team, const BigInteger& _damage) {
    if (m_countsDamage) At(_team).damage += _damage;
  }
  void AddDamagedAmount(TeamForce _team, const BigInteger& _damage) {
    if (m_countsDamage) At(_team).damaged += _damage;
  }
  int32_t GetKillCount(TeamForce _team) const { return Of(_team).kills; }
  int32_t GetDeadCount(TeamForce _team) const { return Of(_team).deaths; }
  const BigInteger& GetTotalDamage(TeamForce _team) const { return Of(_team).damage; }
  const BigInteger& GetTotalDamaged(TeamForce _team) const { return Of(_team).damaged; }

 private:
  Side& At(TeamForce _team) { return m_sides[static_cast<size_t>(_team)]; }
  const Side& Of(TeamForce _team) const { return m_sides[static_cast<size_t>(_team)]; }
  std::array<Side, 5> m_sides;
  bool m_countsDamage = false;
};
