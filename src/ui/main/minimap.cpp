#include "ui/main/minimap.hpp"

#include "balance/index/stages.hpp"
#include "battle/battle_manager.hpp"
#include "engine/assets/localize_manager.hpp"

REGISTER(Component, Minimap);
REGISTER(Component, Minimap_Target);

void Minimap_Target::Show(const UnitBase& _unit, Vector2 _place, float _size) {
  constexpr Color white{255, 255, 255, 255}, gray{128, 128, 128, 255};
  GetNode().SetActive(true);
  Element& element = *GetNode().Get<Element>();
  element.SetPosition(_place);
  element.scale = {_size, _size};
  m_icon->SetColor(_unit.IsBoss() ? gray : white);
}

void Minimap::OnEnabled() {
  Listen(BattleManager::Instance().OnSetBattle, &Minimap::OnSetBattle);
  Listen(LocalizeManager::OnLocalizeChangeEvent, &Minimap::OnSetBattle);
  OnSetBattle();
}

void Minimap::OnSetBattle() {
  const BattleManager& battle = BattleManager::Instance();
  m_fieldTransform->SetSize(battle.constants.FieldMaxSize * (2 * m_sizeScope));
  const auto stage = TableManager::Stage::FindStageWithID(battle.CurrentNumber);
  if (!battle.IsStageMode() || !stage) return;
  m_fieldTransform->SetAtlas(AtlasType::UIMAP, stage->BackGround);
  m_stageText->SetCustomText(LocalizeManager::Instance().GetLocalizeStr("ui_stage_w_stage") + std::to_string(stage->Chapter) + "-" +
                             std::to_string(stage->Number));
}

void Minimap::OnFixedStep() {
  const BattleField& field = BattleManager::Instance().field;
  size_t shown = 0;
  if (const auto hero = field.PlayerUnit()) {
    const Vector2 middle = hero->CenterPosition();
    const auto onMap = [&](Vector2 _way) { return Vector2{_way.x, -_way.y} * m_sizeScope; };
    m_fieldTransform->SetPosition(onMap(Vector2{} - middle) - m_fieldTransform->GetSize() / 2);
    for (const auto& unit : field.GetUnitList()) {
      if (unit->IsDeath() || unit->IsPlayerCharacter()) continue;
      if (shown == m_liTargets.size()) m_liTargets.push_back(&m_enemyIcon->Copy<Minimap_Target>(*m_activeField));
      m_liTargets[shown++]->Show(*unit, onMap(unit->CenterPosition() - middle), unit->MovePositionRatioRadius * m_monsterIconSizeScope);
    }
  }
  for (; shown < m_liTargets.size(); shown++) m_liTargets[shown]->GetNode().SetActive(false);
}
