#pragma once
#include "battle/units/unit_base_enemy_monster.hpp"

class BattleManager;

ENUM(SpawnType, (OneShot, 0) (Loop));
ENUM(SpawnUnitType, (Player, 0) (Companion) (Companion_Clone) (Monster));
ENUM(SpawnDirectionType, (None, 0) (Left) (Right) (Random));

// Who comes at a place, how many, and when.
struct SpawnInfo {
  SpawnType Type = SpawnType::OneShot;  // once, or the next group when this one has fallen
  SpawnUnitType UnitType = SpawnUnitType::Player;
  ::TeamForce Team = ::TeamForce::Force1;
  Vector2 Position = {};
  float RandomSphereRange = 0;
  SpawnDirectionType Direction = SpawnDirectionType::Left;
  float StartCoolTime = 0;  // seconds before the first group
  float CoolTime = 0;       // … and between groups

  std::vector<int32_t> UnitIDs = {}, Counts = {};  // so many of each
  int32_t CompanionIndex = -1;
  List<int32_t> SpawnGroupList = {};  // of monsters: one of these by chance, each time
  int32_t MonsterMaxCount = 0;        // nobody comes while there are so many
  MonsterStrength Strength = {};
  bool IsGrowing = false;              // each one is stronger than the one before
  float BossFocusTime = 0;             // the camera looks at a boss for so long
  bool EnableBossDeathEffect = false;  // the last boss falls slowly
};

// A place where units come into the battle, one after the other.
class SpawnBase {
 public:
  SpawnBase(BattleManager& _battle, SpawnInfo _info, uint32_t _groupID)
      : m_battle(_battle), m_info(std::move(_info)), m_groupID(_groupID) {}
  void Update(float _seconds);

  void SpawnAllDead();  // kills those of its present group
  bool IsBossDead() const;
  bool IsBossRemoved() const;

 private:
  void StartSpawn();
  void UpdateSpawn(float _seconds);
  void Spawn(int32_t _id, Vector2 _position);
  UnitBase* NewUnit(int32_t _id);
  bool IsDeadGroup() const;

  BattleManager& m_battle;
  SpawnInfo m_info;
  const uint32_t m_groupID;
  bool m_hasStarted = false;
  bool m_isSpawning = false;  // a group is coming
  float m_coolTime = m_info.StartCoolTime;
  float m_nextUnitTime = 0;
  size_t m_entry = 0;  // which of the units, and how many of them have come
  int32_t m_count = 0;
  std::vector<Ref<UnitBase>> m_group, m_bosses;
};
