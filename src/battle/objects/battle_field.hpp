#pragma once
#include "battle/basics/constants_battle.hpp"
#include "battle/basics/goods_object.hpp"
#include "battle/objects/battle_list.hpp"

class GroundEffectBase;
class UnitBase_Companion;
class UnitBase_PlayerCharacter;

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
  static constexpr size_t MostAtOnce = 1000;  // projectiles, and marks on the ground: nobody sees more, and they would fill the memory

  explicit BattleField(BattleBase& _battle) : m_battle(_battle) {}

  // They are ready when they come in. SpawnManager brings units, skills the rest.
  template <class Unit>
  void AddUnit(std::unique_ptr<Unit> _unit) {
    m_teams[Index(_unit->TeamForce)].push_back(_unit.get());
    m_units.Add(std::move(_unit));
  }
  template <class Projectile>
  void AddProjectile(std::unique_ptr<Projectile> _projectile) {
    m_projectiles.Add(std::move(_projectile));
  }
  template <class GroundEffect>
  void AddGroundEffect(std::unique_ptr<GroundEffect> _groundEffect) {
    m_groundEffects.Add(std::move(_groundEffect));
  }
  void SpawnSkillDetailPreview(const SkillDetailPreview& _preview);
  void SpawnGoods(const WealthValue& _reward, Vector2 _position);

  void RemoveUnit(BattleObjectBase& _unit);
  void RemoveProjectile(BattleObjectBase& _projectile);
  void RemoveGroundEffect(BattleObjectBase& _groundEffect);
  void DeleteLatestTargets(const BattleObjectBase& _object);  // nobody goes for it any more
  void RemoveAll();                                           // without any event

  const std::vector<UnitBase*>& GetUnitList() const { return m_units.Kinds(); }
  const std::vector<std::unique_ptr<BattleObjectBase>>& UnitObjects() const { return m_units.Objects(); }
  const std::vector<UnitBase*>& GetUnitListWithTeamForce(TeamForce _team) const { return m_teams[Index(_team)]; }
  const std::vector<ProjectileBase*>& ProjectileList() const { return m_projectiles.Kinds(); }
  const std::vector<GroundEffectBase*>& GroundEffectList() const { return m_groundEffects.Kinds(); }
  const std::vector<SkillDetailPreview>& SkillDetailPreviewList() const { return m_previews; }
  const std::vector<GoodsObject>& GoodsList() const { return m_goods; }

  Ref<UnitBase_PlayerCharacter> PlayerUnit() const { return GetPlayerUnitWithTeam(TeamForce::Force1); }
  Ref<UnitBase_PlayerCharacter> GetPlayerUnitWithTeam(TeamForce _team) const { return m_heroes[Index(_team)]; }
  void SetPlayerUnit(TeamForce _team, Ref<UnitBase_PlayerCharacter> _hero) { m_heroes[Index(_team)] = _hero; }
  std::array<Ref<UnitBase_Companion>, ConstantsBattle::COMPANION_SLOT_COUNT> CompanionUnits;  // of the player, by their place

  // Monsters that came together share whom they go for.
  void SetSharedMoveTarget(const BattleObjectBase& _caster);
  BattleObjectBase* GetSharedMoveTarget(uint32_t _spawnGroupID) const;
  void RemoveSharedMoveTargetKey(uint32_t _spawnGroupID) { m_sharedMoveTargets.erase(_spawnGroupID); }

  // A newcomer thinks in the rhythm of the last one of its kind that left, so that a crowd does not think all at once.
  std::map<std::string, std::vector<float>> ThinkTimes;

  // Everybody of that kind who comes from now on has these passives: their id and level.
  std::map<UnitType, std::vector<std::pair<int32_t, int32_t>>> SpawnPassives;
  void AddSpawnPassiveForUnitSpawn(UnitType _type, int32_t _passiveID, int32_t _level) {
    SpawnPassives[_type].emplace_back(_passiveID, _level);
  }

  int64_t MonsterDeadCount = 0;  // those that have fallen since the first of them came …
  int32_t KillCountMonster = 0;  // … and monsters and bosses that have left

  void Update();                    // one battle frame
  void UpdateGoods(Vector2 _hero);  // they fly to him

 private:
  static size_t Index(TeamForce _team) { return static_cast<size_t>(_team); }

  BattleBase& m_battle;
  BattleList<UnitBase> m_units;
  BattleList<ProjectileBase> m_projectiles;
  BattleList<GroundEffectBase> m_groundEffects;
  std::vector<SkillDetailPreview> m_previews;
  std::vector<GoodsObject> m_goods;

  std::array<std::vector<UnitBase*>, 5> m_teams;
  std::array<Ref<UnitBase_PlayerCharacter>, 5> m_heroes;
  std::map<uint32_t, Ref<BattleObjectBase>> m_sharedMoveTargets;
};
