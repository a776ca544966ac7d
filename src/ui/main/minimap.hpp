#pragma once
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/template.hpp"

class UnitBase;

class Minimap_Target : public Component {
 public:
  void Show(const UnitBase& _unit, Vector2 _place, float _size);

  FIELDS(Minimap_Target, Component, (Ref<AtlasImage>, m_icon));
};

// Who is near the hero. He stays in the middle, and the field moves below him.
class Minimap : public Component {
 private:
  void OnEnabled() override;
  void OnFixedStep() override;
  void OnSetBattle();

  std::vector<Ref<Minimap_Target>> m_liTargets;  // as many as were ever needed; the rest is hidden

  FIELDS(Minimap, Component, (Ref<AtlasImage>, m_fieldTransform) (Ref<Node>, m_activeField) (Ref<Template>, m_enemyIcon) (Ref<LocalizeString>, m_stageText)
    (float, m_sizeScope, 12) (float, m_monsterIconSizeScope, 1));
};
