#include "battle/objects/battle_field.hpp"

#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_view.hpp"

namespace {
// One that fails does not keep the others from going on.
void UpdateAll(const std::vector<std::unique_ptr<BattleObjectBase>>& _objects) {
  for (size_t i = 0; i < _objects.size(); i++) {
    BattleObjectBase& object = *_objects[i];
    Guard(object, "UpdateObject", [&object] { object.UpdateObject(); });
  }
}
}

// A blow that is stopped comes later.
bool SkillDetailPreview::Update(float _seconds) {
  if (Owner && Owner->IsHitStop() && PlayTime < TimeIn + TimeIdle) TimeIdle += _seconds;
  const bool isAhead = PlayTime < TimeIn + TimeIdle;
  PlayTime += _seconds;
  if (isAhead && PlayTime >= TimeIn + TimeIdle) BattleView::Get().ShowBlow(*this);
  return PlayTime < TimeIn + TimeIdle + TimeOut;
}

void BattleField::Update() {
  UpdateAll(m_units.Objects());
  UpdateAll(m_groundEffects.Objects());
  UpdateAll(m_projectiles.Objects());
  std::erase_if(m_previews, [](SkillDetailPreview& _preview) { return !_preview.Update(ConstantsBattle::DeltaTime); });
}
void BattleField::UpdateGoods(Vector2 _hero) {
  std::erase_if(m_goods, [&](GoodsObject& _goods) { return !_goods.Update(_hero, ConstantsBattle::DeltaTime); });
}

void BattleField::RemoveAll() {
  m_projectiles.Clear();
  m_groundEffects.Clear();
  m_units.Clear();
  m_previews.clear();
  m_goods.clear();
  m_teams = {};
  m_sharedMoveTargets.clear();
  SpawnPassives.clear();
  ThinkTimes.clear();
  KillCountMonster = 0;
}

void BattleField::SpawnSkillDetailPreview(const SkillDetailPreview& _preview) {
  if (_preview.TimeIn > 0 || _preview.TimeIdle > 0) m_previews.push_back(_preview);
}
void BattleField::SpawnGoods(const WealthValue& _reward, Vector2 _position) {
  if (!m_battle.IsOptimizedMode()) m_goods.emplace_back(_reward, _position);
}

void BattleField::RemoveUnit(BattleObjectBase& _unit) {
  std::unique_ptr<BattleObjectBase> unit = m_units.Take(_unit);
  if (!unit) return;
  _unit.RemoveInit();
  std::erase(m_teams[Index(_unit.TeamForce)], _unit.Unit());
  if (_unit.IsMonster() || _unit.IsBoss()) {
    KillCountMonster++;
    m_battle.MonsterUnitDeathEvent.Raise(_unit.Unit());
  }
  if (_unit.IsPlayerCharacter()) m_battle.OnPlayerUnitDeath(*_unit.Unit());
  DeleteLatestTargets(_unit);
  const TeamForce team = _unit.TeamForce;
  const bool isAlly = _unit.IsPlayerCharacter() || _unit.IsCompanion();
  m_battle.Bury(std::move(unit));
  if (isAlly) m_battle.OnChangeFieldAllyUnit.Raise(team);
}

void BattleField::RemoveProjectile(BattleObjectBase& _projectile) {
  _projectile.RemoveInit();
  if (auto projectile = m_projectiles.Take(_projectile)) m_battle.Bury(std::move(projectile));
}
void BattleField::RemoveGroundEffect(BattleObjectBase& _groundEffect) {
  _groundEffect.RemoveInit();
  if (auto groundEffect = m_groundEffects.Take(_groundEffect)) m_battle.Bury(std::move(groundEffect));
}

void BattleField::DeleteLatestTargets(const BattleObjectBase& _object) {
  for (const auto& unit : m_units.Objects()) {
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
