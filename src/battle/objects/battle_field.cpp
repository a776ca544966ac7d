#include "battle/objects/battle_field.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/skills.hpp"
#include "base/utils_battle.hpp"
#include "battle/battle_manager.hpp"
#include "battle/objects/battle_view.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

using namespace TableManager;

namespace {
constexpr size_t MostAtOnce = 1000;  // projectiles, and marks on the ground: nobody sees more, and they would fill the memory

size_t Index(TeamForce _team) { return static_cast<size_t>(_team); }

std::string KindOf(const UnitBase& _unit) {
  const auto* monster = dynamic_cast<const UnitBase_EnemyMonster*>(&_unit);
  return monster ? monster->Row.PrefabName : ToText(_unit.UnitType);
}

template <class T>
std::unique_ptr<T> Take(std::vector<std::unique_ptr<T>>& _list, const T& _object) {  // null if it has left already
  const auto place = std::ranges::find(_list, &_object, &std::unique_ptr<T>::get);
  if (place == _list.end()) return nullptr;
  std::unique_ptr<T> taken = std::move(*place);
  _list.erase(place);
  return taken;
}

// One that fails does not keep the others from going on.
void UpdateAll(const auto& _objects) {
  for (size_t i = 0; i < _objects.size(); i++) {
    BattleObjectBase& object = *_objects[i];
    Guard(object, "UpdateObject", [&object] { object.UpdateObject(); });
  }
}

bool HasFigure(BattleManager& _battle, const char* _table, int32_t _id, const std::string& _figure) {
  if (SkeletonDataLoadManager::Instance().GetSkeletonData(_figure)) return true;
  _battle.NameFault(std::string(_table) + " " + std::to_string(_id) + " stays away: there is no figure " + _figure);
  return false;
}
}

BattleField::~BattleField() = default;

// A blow that is stopped comes later.
bool SkillDetailPreview::Update(float _seconds) {
  if (Owner && Owner->IsHitStop() && PlayTime < TimeIn + TimeIdle) TimeIdle += _seconds;
  const bool isAhead = PlayTime < TimeIn + TimeIdle;
  PlayTime += _seconds;
  if (isAhead && PlayTime >= TimeIn + TimeIdle) BattleView::Get().ShowBlow(*this);
  return PlayTime < TimeIn + TimeIdle + TimeOut;
}

void BattleField::Bury(std::unique_ptr<BattlePart> _part) {
  _part->End();
  m_grave.push_back(std::move(_part));
}

void BattleField::EmptyGrave() { m_grave.clear(); }

void BattleField::RemoveAll() {
  m_projectiles.clear();
  m_groundEffects.clear();
  m_units.clear();
  m_grave.clear();
  m_previews.clear();
  m_goods.clear();
  m_teams = {};
  m_sharedMoveTargets.clear();
  m_spawnPassives.clear();
  m_thinkTimes.clear();
  m_lastUniqueID = KillCountMonster = 0;
}

template <class T>
T& BattleField::AddUnit(std::unique_ptr<T> _unit, int32_t _id, TeamForce _team) {
  T& unit = *_unit;
  if (std::vector<float>& times = m_thinkTimes[KindOf(unit)]; !times.empty()) {
    unit.ThinkTime = times.back();
    times.pop_back();
  }
  unit.Initialize(_id, _team);
  m_units.push_back(std::move(_unit));
  m_teams[Index(_team)].push_back(&unit);
  return unit;
}

void BattleField::GiveSpawnPassives(UnitBase& _unit) {
  for (const auto& [id, level] : m_spawnPassives[_unit.UnitType]) _unit.SkillManager->AddPassive(id, level);
}

UnitBase_PlayerCharacter* BattleField::SpawnUnit_PC(int32_t _id, TeamForce _team) {
  if (!Actor::FindPlayerCharacterWithID(_id)) {
    LogError("there is no hero " + std::to_string(_id));
    return nullptr;
  }
  auto& hero = AddUnit(std::make_unique<UnitBase_PlayerCharacter>(m_battle), _id, _team);
  m_heroes[Index(_team)] = &hero;
  if (m_battle.CurrentContentsType == ContentsType::PlayerVsPlayer) hero.SetImmuneDeath_Origin(true);
  const StyleType style = m_battle.loadout.GetStartSetting(_team).style;
  if (_team == TeamForce::Force1) {
    m_battle.ChangeStyleImmediately(m_battle.IsStageMode() ? StyleType::OneHandMeele : style, false);
    GiveSpawnPassives(hero);
  } else {
    hero.ChangeStyle(style);
  }
  m_battle.OnChangeFieldAllyUnit.Raise(_team);
  return &hero;
}

UnitBase_Companion* BattleField::SpawnUnit_Companion(int32_t _id, int32_t _index, TeamForce _team) {
  const auto row = Actor::FindPlayerCharacterWithID(_id);
  if (!row || !HasFigure(m_battle, "PlayerCharacter", _id, row->SkeletonName)) return nullptr;
  auto unit = std::make_unique<UnitBase_Companion>(m_battle);
  unit->CompanionIndex = _index;
  auto& companion = AddUnit(std::move(unit), _id, _team);
  if (_team == TeamForce::Force1) {
    CompanionUnits.at(static_cast<size_t>(_index)) = &companion;
    GiveSpawnPassives(companion);
  }
  m_battle.OnChangeFieldAllyUnit.Raise(_team);
  return &companion;
}

UnitBase_Companion* BattleField::SpawnUnit_Companion_Clone(int32_t _id, TeamForce _team) {
  const auto row = Actor::FindPlayerCharacterWithID(_id);
  if (!row || !HasFigure(m_battle, "PlayerCharacter", _id, row->SkeletonName)) return nullptr;
  auto& clone = AddUnit(std::make_unique<UnitBase_Companion_Clone>(m_battle), _id, _team);
  GiveSpawnPassives(clone);
  m_battle.OnChangeFieldAllyUnit.Raise(_team);
  return &clone;
}

UnitBase_EnemyMonster* BattleField::SpawnUnit_Monster(int32_t _id, const MonsterStrength& _strength) {
  const auto row = Actor::FindMonsterCharacterWithID(_id);
  if (!row || !HasFigure(m_battle, "MonsterCharacter", _id, row->SkeletonName)) return nullptr;
  const bool isBoss = row->UnitType == UnitType::BossMonster;
  auto& monster = AddUnit(isBoss ? std::make_unique<UnitBase_BossMonster>(m_battle, *row, _strength)
                                 : std::make_unique<UnitBase_EnemyMonster>(m_battle, *row, _strength),
                          _id, TeamForce::Force2);
  GiveSpawnPassives(monster);
  return &monster;
}

ProjectileBase* BattleField::SpawnProjectile(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill) {
  if (m_projectiles.size() >= MostAtOnce) return nullptr;
  const auto row = TableManager::Battle::FindProjectileData(_id);
  std::unique_ptr<ProjectileBase> projectile = row ? ProjectileBase::New(_caster, *row, _skill) : nullptr;
  if (!projectile) return nullptr;
  projectile->Initialize(_id, _caster.TeamForce);
  _caster.latestSpawnProjectile = projectile.get();
  return m_projectiles.emplace_back(std::move(projectile)).get();
}

GroundEffectBase* BattleField::SpawnGroundEffect(BattleObjectBase& _caster, int32_t _id, const SkillInfo& _skill) {
  const auto row = Skill::FindGroundEffectBaseWithID(_id);
  if (!row) {
    m_battle.NameFault("there is no ground effect " + std::to_string(_id));
    return nullptr;
  }
  if (m_groundEffects.size() >= MostAtOnce) return nullptr;
  GroundEffectBase& effect = *m_groundEffects.emplace_back(std::make_unique<GroundEffectBase>(_caster, *row, _skill));
  effect.Initialize(_id, _caster.TeamForce);
  return &effect;
}

void BattleField::SpawnSkillDetailPreview(const SkillDetailPreview& _preview) {
  if (_preview.TimeIn > 0 || _preview.TimeIdle > 0) m_previews.push_back(_preview);
}
void BattleField::SpawnGoods(const WealthValue& _reward, Vector2 _position) {
  if (!m_battle.IsOptimizedMode()) m_goods.emplace_back(_reward, _position);
}

void BattleField::RenewPlayer() {
  const Ref<UnitBase_PlayerCharacter> hero = m_battle.field.PlayerUnit();
  if (!hero) return;  // all of them are still to come
  hero->RenewLoadout();
  auto leaving = std::exchange(CompanionUnits, {});
  for (int32_t slot = 0; slot < ConstantsBattle::COMPANION_SLOT_COUNT; slot++) {
    const int32_t id = m_battle.loadout.GetCompanionID(TeamForce::Force1, slot);
    const auto stays = std::ranges::find_if(leaving, [id](const Ref<UnitBase_Companion>& _unit) { return _unit && _unit->ID == id; });
    if (stays != leaving.end()) {
      UnitBase_Companion& companion = *std::exchange(*stays, nullptr);
      companion.CompanionIndex = slot;
      companion.RenewLoadout();
      CompanionUnits[static_cast<size_t>(slot)] = &companion;
    } else if (UnitBase* newcomer = id ? SpawnUnit_Companion(id, slot, TeamForce::Force1) : nullptr) {
      newcomer->SetPosition(hero->CenterPosition());
      newcomer->RaiseCloud();
    }
  }
  for (const Ref<UnitBase_Companion>& companion : leaving) {
    if (!companion) continue;
    companion->RaiseCloud();
    RemoveUnit(*companion);
  }
}

void BattleField::RemoveUnit(UnitBase& _unit) {
  std::unique_ptr<UnitBase> unit = Take(m_units, _unit);
  if (!unit) return;
  m_thinkTimes[KindOf(_unit)].push_back(_unit.ThinkTime);
  _unit.RemoveInit();
  std::erase(m_teams[Index(_unit.TeamForce)], &_unit);
  if (_unit.IsMonster() || _unit.IsBoss()) {
    KillCountMonster++;
    m_battle.MonsterUnitDeathEvent.Raise(&_unit);
  }
  if (_unit.IsPlayerCharacter()) m_battle.OnPlayerUnitDeath(_unit);
  DeleteLatestTargets(_unit);
  const TeamForce team = _unit.TeamForce;
  const bool isAlly = _unit.IsPlayerCharacter() || _unit.IsCompanion();
  Bury(std::move(unit));
  if (isAlly) m_battle.OnChangeFieldAllyUnit.Raise(team);
}

void BattleField::RemoveProjectile(ProjectileBase& _projectile) {
  _projectile.RemoveInit();
  if (auto projectile = Take(m_projectiles, _projectile)) Bury(std::move(projectile));
}
void BattleField::RemoveGroundEffect(GroundEffectBase& _groundEffect) {
  _groundEffect.RemoveInit();
  if (auto groundEffect = Take(m_groundEffects, _groundEffect)) Bury(std::move(groundEffect));
}

void BattleField::DeleteLatestTargets(const BattleObjectBase& _object) {
  for (const auto& unit : m_units) {
    if (unit->LatestTarget.Get() == &_object) unit->LatestTarget = nullptr;
    if (unit->LatestEnemyTarget.Get() == &_object) unit->LatestEnemyTarget = nullptr;
  }
}

void BattleField::SetSharedMoveTarget(const BattleObjectBase& _caster) {
  if (_caster.MoveTarget) m_sharedMoveTargets[_caster.SpawnGroupID] = _caster.MoveTarget;
}
BattleObjectBase* BattleField::GetSharedMoveTarget(uint32_t _spawnGroupID) const {
  const auto place = m_sharedMoveTargets.find(_spawnGroupID);
  return place == m_sharedMoveTargets.end() ? nullptr : place->second.Get();
}

void BattleField::Update() {
  constexpr float deltaTime = ConstantsBattle::DeltaTime;
  PushApart();
  PushFromBosses();
  UpdateAll(m_units);
  UpdateAll(m_groundEffects);
  UpdateAll(m_projectiles);

  std::erase_if(m_previews, [](SkillDetailPreview& _preview) { return !_preview.Update(deltaTime); });
  const auto hero = PlayerUnit();
  const Vector2 goal = hero ? hero->RootPosition : Vector2{};
  std::erase_if(m_goods, [&](GoodsObject& _goods) { return !_goods.Update(goal, deltaTime); });
}

// Those of a side who stand in each other make room. One of them looks round in each frame, so a crowd costs no more than a line.
void BattleField::PushApart() {
  using namespace UtilsBattle;
  for (const std::vector<UnitBase*>& team : m_teams) {
    if (team.empty()) continue;
    UnitBase& pivot = *team[m_battle.FrameCount % team.size()];
    if (!MakesRoom(pivot)) continue;
    for (UnitBase* unit : team) {
      if (unit == &pivot || !MakesRoom(*unit)) continue;
      const Vector2 a = pivot.CenterPosition(), b = unit->CenterPosition();
      const float reach = RoundDotTwo((pivot.MovePositionRatioRadius + unit->MovePositionRatioRadius) * 0.5f);
      if (reach <= GetDistance(a, b)) continue;
      pivot.SetKnockBackForOverlap(RoundDotTwo(GetNormalizedDirection(b, a)) * reach * 0.5f, 3);
      unit->SetKnockBackForOverlap(RoundDotTwo(GetNormalizedDirection(a, b)) * reach * 0.5f, 3);
    }
  }
}

void BattleField::PushFromBosses() {
  using namespace UtilsBattle;
  for (const UnitBase* boss : m_teams[Index(TeamForce::Force2)]) {
    if (!boss->IsBoss()) continue;
    for (UnitBase* unit : m_teams[Index(TeamForce::Force1)]) {
      const Vector2 from = boss->CenterPosition(), to = unit->CenterPosition();
      const float reach = RoundDotTwo(boss->MovePositionRatioRadius + unit->MovePositionRatioRadius);
      if (MakesRoom(*unit) && reach > GetDistance(from, to))
        unit->SetKnockBackForOverlap(RoundDotTwo(GetNormalizedDirection(from, to)) * reach, 10);
    }
  }
}

bool BattleField::MakesRoom(const UnitBase& _unit) {
  return !_unit.IsKnockBackOverlap() && !_unit.IsStateSkill() && !_unit.StateManager.IsStun() && !_unit.IsDeathOrRemoved();
}
