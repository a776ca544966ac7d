#include "balance/index/actors.hpp"
#include "battle/battle_manager.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

using namespace TableManager;

// Each unit as it comes in.
namespace {
bool HasFigure(BattleBase& _battle, const char* _table, int32_t _id, const std::string& _figure) {
  if (SkeletonDataLoadManager::Instance().GetSkeletonData(_figure)) return true;
  _battle.NameFault(std::string(_table) + " " + std::to_string(_id) + " stays away: there is no figure " + _figure);
  return false;
}

template <class Unit>
Unit& AddUnit(BattleBase& _battle, std::unique_ptr<Unit> _unit, int32_t _id, TeamForce _team) {
  Unit& unit = *_unit;
  unit.Initialize(_id, _team);
  _battle.field.AddUnit(std::move(_unit));
  return unit;
}

void GiveSpawnPassives(BattleBase& _battle, UnitBase& _unit) {
  for (const auto& [id, level] : _battle.field.SpawnPassives[_unit.UnitType]) _unit.SkillManager->AddPassive(id, level);
}
}

UnitBase_PlayerCharacter* SpawnManager::SpawnUnit_PC(int32_t _id, TeamForce _team) {
  if (!Actor::FindPlayerCharacterWithID(_id)) {
    LogError("there is no hero " + std::to_string(_id));
    return nullptr;
  }
  auto& hero = AddUnit(m_battle, std::make_unique<UnitBase_PlayerCharacter>(m_battle), _id, _team);
  m_battle.field.SetPlayerUnit(_team, &hero);
  if (m_battle.CurrentContentsType == ContentsType::PlayerVsPlayer) hero.SetImmuneDeath_Origin(true);
  const StyleType style = m_battle.loadout.GetStartSetting(_team).style;
  if (_team == TeamForce::Force1) {
    m_battle.ChangeStyleImmediately(m_battle.IsStageMode() ? StyleType::OneHandMeele : style, false);
    GiveSpawnPassives(m_battle, hero);
  } else {
    hero.ChangeStyle(style);
  }
  m_battle.OnChangeFieldAllyUnit.Raise(_team);
  return &hero;
}

UnitBase_Companion* SpawnManager::SpawnUnit_Companion(int32_t _id, int32_t _index, TeamForce _team) {
  const auto row = Actor::FindPlayerCharacterWithID(_id);
  if (!row || !HasFigure(m_battle, "PlayerCharacter", _id, row->SkeletonName)) return nullptr;
  auto unit = std::make_unique<UnitBase_Companion>(m_battle);
  unit->CompanionIndex = _index;
  auto& companion = AddUnit(m_battle, std::move(unit), _id, _team);
  if (_team == TeamForce::Force1) {
    m_battle.field.CompanionUnits.at(static_cast<size_t>(_index)) = &companion;
    GiveSpawnPassives(m_battle, companion);
  }
  m_battle.OnChangeFieldAllyUnit.Raise(_team);
  return &companion;
}

UnitBase_Companion* SpawnManager::SpawnUnit_Companion_Clone(int32_t _id, TeamForce _team) {
  const auto row = Actor::FindPlayerCharacterWithID(_id);
  if (!row || !HasFigure(m_battle, "PlayerCharacter", _id, row->SkeletonName)) return nullptr;
  auto& clone = AddUnit(m_battle, std::make_unique<UnitBase_Companion_Clone>(m_battle), _id, _team);
  GiveSpawnPassives(m_battle, clone);
  m_battle.OnChangeFieldAllyUnit.Raise(_team);
  return &clone;
}

UnitBase_EnemyMonster* SpawnManager::SpawnUnit_Monster(int32_t _id, const MonsterStrength& _strength) {
  const auto row = Actor::FindMonsterCharacterWithID(_id);
  if (!row || !HasFigure(m_battle, "MonsterCharacter", _id, row->SkeletonName)) return nullptr;
  const bool isBoss = row->UnitType == UnitType::BossMonster;
  auto& monster = AddUnit(m_battle,
                          isBoss ? std::make_unique<UnitBase_BossMonster>(m_battle, *row, _strength)
                                 : std::make_unique<UnitBase_EnemyMonster>(m_battle, *row, _strength),
                          _id, TeamForce::Force2);
  GiveSpawnPassives(m_battle, monster);
  return &monster;
}

void SpawnManager::RenewPlayer() {
  BattleField& field = m_battle.field;
  const Ref<UnitBase_PlayerCharacter> hero = field.PlayerUnit();
  if (!hero) return;  // all of them are still to come
  hero->RenewLoadout();
  auto leaving = std::exchange(field.CompanionUnits, {});
  for (int32_t slot = 0; slot < ConstantsBattle::COMPANION_SLOT_COUNT; slot++) {
    const int32_t id = m_battle.loadout.GetCompanionID(TeamForce::Force1, slot);
    const auto stays = std::ranges::find_if(leaving, [id](const Ref<UnitBase_Companion>& _unit) { return _unit && _unit->ID == id; });
    if (stays != leaving.end()) {
      UnitBase_Companion& companion = *std::exchange(*stays, nullptr);
      companion.CompanionIndex = slot;
      companion.RenewLoadout();
      field.CompanionUnits[static_cast<size_t>(slot)] = &companion;
    } else if (UnitBase* newcomer = id ? SpawnUnit_Companion(id, slot, TeamForce::Force1) : nullptr) {
      newcomer->SetPosition(hero->CenterPosition());
      newcomer->RaiseCloud();
    }
  }
  for (const Ref<UnitBase_Companion>& companion : leaving) {
    if (!companion) continue;
    companion->RaiseCloud();
    field.RemoveUnit(*companion);
  }
}
