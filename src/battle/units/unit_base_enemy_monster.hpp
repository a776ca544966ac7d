#pragma once
#include "balance/character_tables.hpp"
#include "battle/units/unit_base.hpp"

// How strong the place makes the monsters that come there.
struct MonsterStrength {
  int32_t grade = 1;  // each one above 1 means 1,000 times the health
  float level = 1;
  float healthMultiplier = 1, attackMultiplier = 1;
  int32_t step = 0;  // of a dungeon whose monsters grow: how often they have
};

// A monster. Those who came together go for the same enemy, and it turns on whoever hits it.
class UnitBase_EnemyMonster : public UnitBase {
 public:
  UnitBase_EnemyMonster(BattleBase& _battle, const TableData_Monstercharacter& _row, const MonsterStrength& _strength);

  const TableData_Monstercharacter& Row;
  const MonsterStrength Strength;

  void Death(BattleObjectBase* _attacker) override;
  void SetMoveTarget(BattleObjectBase* _target) override;
  void SetHP(const BigInteger& _hp) override;
  std::optional<DamageResultInfo> ReceiveDamage(const DamageInfo& _info) override;

 protected:
  void InitializeChild() override;
  void InitializeSkeleton() override;
  void SetHitCollider() override;
  void RenewStat_Default_Child() override;
  void UpdateChild_ObjectSpeed() override;
  std::unique_ptr<UnitMind> NewMind() override;
  void SetSkillsForInitialize() override;
  std::string Kind() const override { return Row.PrefabName; }
};
