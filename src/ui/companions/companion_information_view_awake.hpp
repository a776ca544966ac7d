#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "growth/companion_user_data.hpp"
#include "ui/progress/red_dot.hpp"

// What one awakening of a companion brings.
class CompanionAwakeEntity : public Component {
 public:
  void Initialize(const CompanionUserData& _companion, int32_t _awaken);

  FIELDS(CompanionAwakeEntity, Component, (Ref<AtlasImage>, m_deactive) (Ref<LocalizeString>, m_awakenLevel) (Ref<LocalizeString>, m_awakenContext));
};

// All awakenings of a companion, and the next one for his own pieces.
class CompanionInformationView_Awake : public Component {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnEnabled() override { Listen(m_scrollContent->eventItemUpdate, &CompanionInformationView_Awake::OnItem); }
  void OnItem(int32_t _index, CompanionAwakeEntity& _item) { _item.Initialize(m_companion, _index + 1); }
  void OnClick_Awaken();

  CompanionUserData m_companion{0};

  FIELDS(CompanionInformationView_Awake, Component, (Ref<ScrollContentOf<CompanionAwakeEntity>>, m_scrollContent) (Ref<LocalizeString>, m_beforeAwakeText)
    (Ref<LocalizeString>, m_afterAwakeText) (Ref<Node>, m_afterAwake) (Ref<AtlasImage>, m_arrowIcon) (Ref<AtlasImage>, m_priceIcon)
    (Ref<LocalizeString>, m_priceText) (Ref<Node>, m_activePriceBtn) (Ref<Node>, m_disablePriceBtn) (Ref<RedDotOf<CompanionUserData>>, m_reddot)
    (Opt<UIParticleController>, m_awakeParticle));
  METHODS((OnClick_Awaken));
};
