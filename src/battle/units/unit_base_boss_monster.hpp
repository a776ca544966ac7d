#pragma once
#include "balance/dungeon_tables.hpp"
#include "battle/units/unit_base_enemy_monster.hpp"

// A boss. In the fight for the world, blows fill its groggy gauge; a full one knocks it down for a while.
class UnitBase_BossMonster : public UnitBase_EnemyMonster {
 public:
  using UnitBase_EnemyMonster::UnitBase_EnemyMonster;

  void AddGroggy(float _amount) override;
  float GroggyGauge() const;  // empties from 1 to 0
  bool IsGroggy() const { return CurrentState() == UnitState::Groggy_In || CurrentState() == UnitState::Groggy_Out; }
  bool EnableDeathSlowEffect = false;  // the last one stands for a moment before it falls

  Vector2 GetCenterPositionWithCasterPosition(Vector2 _caster) const override;  // the nearest of its bones "center…"

 private:
  void InitializeSkeleton() override;
  void SetHitCollider() override;
  void UpdateSkeleton() override { anim.Update(ConstantsBattle::DeltaTime); }
  std::unique_ptr<UnitSkillManager> NewSkillManager() override;
  void StartDeathState() override;
  void OnNamedEvent(const std::string& _name);

  const TableData_Bossbattle* m_row = nullptr;  // only in the fight for the world
  float m_groggy = 0;
  std::vector<Vector2> m_centerOffsets;  // from its feet
};
