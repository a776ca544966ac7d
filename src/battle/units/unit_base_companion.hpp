#pragma once
#include "balance/character_tables.hpp"
#include "battle/units/unit_base.hpp"

// Fights beside a hero, with a share of that one's attack. Nobody can hit or choose it.
class UnitBase_Companion : public UnitBase {
 public:
  explicit UnitBase_Companion(BattleBase& _battle) : UnitBase(_battle, ::UnitType::Companion, 0.2f) {}

  int32_t CompanionIndex = -1;  // its place beside the hero; -1 for a clone
  UnitBase* Leader() const override;
  void RenewLoadout();  // it has changed
  BattleObjectStat_Total& TotalStat() override;
  void RenewTotalStat() override;
  void ProcessEnemyKillHealing() override;

 protected:
  void InitializeChild() override;
  void InitializeSkeleton() override;
  void SetHitCollider() override;
  void RenewStat_Default_Child() override;
  std::unique_ptr<UnitMind> NewMind() override { return std::make_unique<UnitMind_Companion>(*this); }
  void SetSkillsForInitialize() override;

  static constexpr int32_t MaxHealth = 9999999;
  const TableData_Playercharacter* m_row = nullptr;

 private:
  BigInteger m_ownAttack, m_leaderAttack;
  float m_attackLink = 0;
};

// One that a dungeon lends: at its first level, whatever the player has made of his own.
class UnitBase_Companion_Clone : public UnitBase_Companion {
  using UnitBase_Companion::UnitBase_Companion;
  void RenewStat_Default_Child() override;
  void SetSkillsForInitialize() override;
};
