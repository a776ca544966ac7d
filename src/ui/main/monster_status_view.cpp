#include "ui/main/monster_status_view.hpp"

#include "base/biginteger_manager.hpp"
#include "battle/battle_manager.hpp"
#include "battle/units/unit_base_enemy_monster.hpp"
#include "engine/ui/layouts.hpp"

REGISTER(Component, MonsterStatus);
REGISTER(Component, MonsterStatusView);

void MonsterStatus::Initialize(const UnitBase_EnemyMonster& _monster, const BigInteger& _maxHp) {
  m_isSet = true;
  m_uniqueId = _monster.UniqueID;
  m_maxHp = _maxHp;
  m_stateCanvasGroup->SetOpacity(1);
  m_monsterSpawnSlot->SetAtlas(AtlasType::UIICON, _monster.Row.Icon);
  m_nameText->SetLocaleKey(_monster.Row.Name);
  m_lvText->SetActive(_monster.Strength.step > 0);  // elsewhere the floor tells it
  m_lvText->SetCustomText("Lv " + std::to_string(_monster.Strength.step));
  SetHp(_monster.HP);
}

void MonsterStatus::SetHp(const BigInteger& _hp) {
  const float share = BigintegerManager::BigIntegerPercent(_hp, m_maxHp);
  m_hpSlider->SetValue(share);
  m_hpText->SetCustomText(BigintegerManager::BigIntegerToStringSuffix(_hp) + " (" + std::to_string(std::lround(share * 100)) + "%)");
}

void MonsterStatus::UnActive() {
  m_isSet = false;
  m_stateCanvasGroup->SetOpacity(0.3f);
}

void MonsterStatusView::OnEnabled() {
  BattleManager& battle = BattleManager::Instance();
  Listen(battle.MonsterHPChangeEvent, &MonsterStatusView::SetStatus);
  Listen(battle.MonsterUnitDeathEvent, &MonsterStatusView::UnActive);
}

void MonsterStatusView::Initialize() {
  for (const Ref<MonsterStatus>& status : m_monsterStatusList) status->GetNode().Destroy();
  m_monsterStatusList.clear();
}

void MonsterStatusView::SetStatus(UnitBase* _unit) {
  auto& monster = dynamic_cast<UnitBase_EnemyMonster&>(*_unit);
  for (const Ref<MonsterStatus>& status : m_monsterStatusList)
    if (status->UniqueId() == monster.UniqueID) return status->SetHp(monster.HP);
  GetFreePlace().Initialize(monster, monster.HP_Max());
}

MonsterStatus& MonsterStatusView::GetFreePlace() {
  for (const Ref<MonsterStatus>& status : m_monsterStatusList)
    if (!status->IsSet()) return *status;
  const Ref<MonsterStatus> place = Layouts::Get().Make("MonsterStatus", *m_monsterStatusGrid).Get<MonsterStatus>();
  m_monsterStatusList.push_back(place);
  return *place;
}

void MonsterStatusView::UnActive(UnitBase* _unit) {
  for (const Ref<MonsterStatus>& status : m_monsterStatusList)
    if (status->UniqueId() == _unit->UniqueID) return status->UnActive();
}
