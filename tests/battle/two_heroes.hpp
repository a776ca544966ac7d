#pragma once
#include "battle_test.hpp"

// Two heroes of both sides who stand there. Each has a health of 1,000, an attack of 100, and no chance in his blows.
class TwoHeroes : public BattleTest {
 protected:
  using Changes = std::vector<std::pair<StatusType, double>>;
  void Begin(const Changes& _attacker = {}, const Changes& _target = {}) {
    Battle().loadout.Clear();
    Battle().SetRandomSeed(1);
    Battle().SetBattle(ContentsType::Trial);
    attacker = Enter(TeamForce::Force1, _attacker);
    target = Enter(TeamForce::Force2, _target);
  }
  UnitBase* Enter(TeamForce _team, const Changes& _changes) {
    BattleLoadout& loadout = Battle().loadout;
    loadout.SetNumberStatValue(_team, 1, StatusType::MaxHealthPoint, 1000);
    loadout.SetNumberStatValue(_team, 1, StatusType::Attack, 100);
    loadout.SetNumberStatValue(_team, 1, StatusType::EnemyKillHealing, 30);
    for (const StatusType type : {StatusType::MinDamage, StatusType::MaxDamage}) loadout.SetDoubleStatValue(_team, 1, type, 1);
    loadout.SetDoubleStatValue(_team, 1, StatusType::CriticalChance, -1);
    for (const auto& [type, value] : _changes) loadout.SetDoubleStatValue(_team, 1, type, value);
    return Battle().spawn.SpawnUnit_PC(1, _team);
  }
  UnitBase *attacker = nullptr, *target = nullptr;
};
