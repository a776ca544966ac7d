#pragma once
#include "battle/abilities/ground_effect_base.hpp"
#include "battle/abilities/projectile_base.hpp"
#include "battle/basics/goods_object.hpp"
#include "battle/units/unit_base_boss_monster.hpp"
#include "battle/units/unit_base_companion.hpp"
#include "battle/units/unit_base_player_character.hpp"

// A warning on the ground of where a blow is about to land. Only to look at.
struct SkillDetailPreview {
  Ref<BattleObjectBase> Owner = {};
  AreaType Shape = AreaType::Ellipse;
  Vector2 Position = {}, Size = {};
  std::string Color = {};
  float TimeIn = 0, TimeIdle = 0;  // it grows, then stays until the blow …
  float PlayTime = 0;
  static constexpr float TimeOut = 0.3f;  // … and fades
  bool Update(float _seconds);            // false when it is over
};

// Who and what is in the battle. Whoever looks on walks these lists. They change at any moment of a battle frame, so rules walk
// them by index and read the size again; what has left lives until the frame is over.
class BattleField {
 public:
  explicit BattleField(BattleManager& _battle) : m_battle(_battle) {}
  ~BattleField();

  // Each gives null where there is nothing to bring in; the log tells why.
  UnitBase_PlayerCharacter* SpawnUnit_PC(int32_t _id, TeamForce _team);
  UnitBase_Companion* SpawnUnit_Companion(int32_t _id, int32_t _index, TeamForce _team);
  UnitBase_Companion* SpawnUnit_Companion_Clone(int32_t _id, TeamForce _team);
  UnitBase_EnemyMonster* SpawnUnit_Monster(int32_t _id, const MonsterStrength& _strength);  // a boss, if its row says so
  ProjectileBase* SpawnProjectile(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill);
  GroundEffectBase* SpawnGroundEffect(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill);
  void SpawnSkillDetailPreview(const SkillDetailPreview& _preview);
  void SpawnGoods(const WealthValue& _reward, Vector2 _position);

  void RenewPlayer();  // the loadout has changed: companions come and go, all others renew themselves

  void RemoveUnit(UnitBase& _unit);
  void RemoveProjectile(ProjectileBase& _projectile);
  void RemoveGroundEffect(GroundEffectBase& _groundEffect);
  void DeleteLatestTargets(const BattleObjectBase& _object);  // nobody goes for it any more
  void RemoveAll();                                           // without any event
  void Bury(std::unique_ptr<BattlePart> _part);               // frees it when the frame is over
  void EmptyGrave();

  template <class T>
  using Owned = std::vector<std::unique_ptr<T>>;
  const Owned<UnitBase>& GetUnitList() const { return m_units; }
  const std::vector<UnitBase*>& GetUnitListWithTeamForce(TeamForce _team) const { return m_teams[static_cast<size_t>(_team)]; }
  const Owned<ProjectileBase>& ProjectileList() const { return m_projectiles; }
  const Owned<GroundEffectBase>& GroundEffectList() const { return m_groundEffects; }
  const std::vector<SkillDetailPreview>& SkillDetailPreviewList() const { return m_previews; }
  const std::vector<GoodsObject>& GoodsList() const { return m_goods; }

  Ref<UnitBase_PlayerCharacter> PlayerUnit() const { return GetPlayerUnitWithTeam(TeamForce::Force1); }
  Ref<UnitBase_PlayerCharacter> GetPlayerUnitWithTeam(TeamForce _team) const { return m_heroes[static_cast<size_t>(_team)]; }
  std::array<Ref<UnitBase_Companion>, ConstantsBattle::COMPANION_SLOT_COUNT> CompanionUnits;  // of the player, by their place

  // Monsters that came together share whom they go for.
  void SetSharedMoveTarget(const BattleObjectBase& _caster);
  BattleObjectBase* GetSharedMoveTarget(uint32_t _spawnGroupID) const;
  void RemoveSharedMoveTargetKey(uint32_t _spawnGroupID) { m_sharedMoveTargets.erase(_spawnGroupID); }

  // Everybody of that kind who comes from now on has this passive.
  void AddSpawnPassiveForUnitSpawn(UnitType _type, int32_t _passiveID, int32_t _level) {
    m_spawnPassives[_type].emplace_back(_passiveID, _level);
  }

  int32_t KillCountMonster = 0;  // monsters and bosses that have left
  int32_t GetNewUniqueID() { return ++m_lastUniqueID; }

  void Update();  // one battle frame

 private:
  template <class T>
  T& AddUnit(std::unique_ptr<T> _unit, int32_t _id, TeamForce _team);
  void GiveSpawnPassives(UnitBase& _unit);
  static bool MakesRoom(const UnitBase& _unit);
  void PushApart();
  void PushFromBosses();

  BattleManager& m_battle;
  Owned<UnitBase> m_units;
  Owned<ProjectileBase> m_projectiles;
  Owned<GroundEffectBase> m_groundEffects;
  Owned<BattlePart> m_grave;
  std::vector<SkillDetailPreview> m_previews;
  std::vector<GoodsObject> m_goods;

  std::array<std::vector<UnitBase*>, 5> m_teams;
  std::array<Ref<UnitBase_PlayerCharacter>, 5> m_heroes;
  std::map<uint32_t, Ref<BattleObjectBase>> m_sharedMoveTargets;
  std::map<UnitType, std::vector<std::pair<int32_t, int32_t>>> m_spawnPassives;
  int32_t m_lastUniqueID = 0;

  // A newcomer thinks in the rhythm of the last one of its kind that left, so that a crowd does not think all at once.
  std::map<std::string, std::vector<float>> m_thinkTimes;
};
