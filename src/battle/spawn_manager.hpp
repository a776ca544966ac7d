#pragma once
#include "battle/spawn_base.hpp"
#include "battle/units/unit_base_boss_monster.hpp"
#include "battle/units/unit_base_companion.hpp"
#include "battle/units/unit_base_player_character.hpp"

class BattleManager;

// Brings everybody into a battle: hero and companions, the opponent, and monsters as the tables of the mode want it.
class SpawnManager {
 public:
  explicit SpawnManager(BattleManager& _battle) : m_battle(_battle) {}
  void SpawnInit(ContentsType _type, int32_t _stageID);  // sets the places and starts
  void SpawnCompanionClone(ContentsType _type, int32_t _id);
  void SpawnMonster_Boss(ContentsType _type, int32_t _stageID);  // the last part of a dungeon, in place of all monsters before
  void SpawnStopAndMonsterAllDead();
  bool IsSpawnMonsterAllDead() const { return std::ranges::all_of(m_spawns, &SpawnBase::IsBossDead); }
  bool IsSpawnMonsterAllRemoved() const { return std::ranges::all_of(m_spawns, &SpawnBase::IsBossRemoved); }
  void Clear();

  // One at once. Each gives null where there is nobody to bring in; the log tells why.
  UnitBase_PlayerCharacter* SpawnUnit_PC(int32_t _id, TeamForce _team);
  UnitBase_Companion* SpawnUnit_Companion(int32_t _id, int32_t _index, TeamForce _team);
  UnitBase_Companion* SpawnUnit_Companion_Clone(int32_t _id, TeamForce _team);
  UnitBase_EnemyMonster* SpawnUnit_Monster(int32_t _id, const MonsterStrength& _strength);  // a boss, if its row says so
  void RenewPlayer();  // the loadout has changed: companions come and go, all others renew themselves

  MonsterStrength NextStrength();  // of a dungeon whose monsters grow; each call goes one step on

 private:
  void SpawnSide(ContentsType _type, TeamForce _team);
  void SpawnBeside(SpawnInfo _hero, SpawnUnitType _type, int32_t _id, int32_t _index);
  void SpawnMonster(ContentsType _type, int32_t _stageID);
  void Spawn(SpawnInfo _info);
  void Start();
  void Update(float _seconds);

  BattleManager& m_battle;
  std::vector<std::unique_ptr<SpawnBase>> m_spawns;
  uint32_t m_lastGroupID = 0;
  int32_t m_level = 1, m_maxLevel = 1;
};
