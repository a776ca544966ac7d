#pragma once
#include "balance/index/status.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/priced_view.hpp"
#include "ui/progress/growth_badges.hpp"

// One basic stat: what it is, what so many levels more would make of it, and the button that buys them.
class CharacterStatusEntity : public PricedView {
 public:
  void Initialize(const TableData_Basicstatusgrowth& _data, int32_t _nOffset);

 private:
  void ShowValues();
  void ShowPrice();
  void ShowState() override;
  void InitializeGuide();
  void OnClick_Upgrade();

  RowPtr<TableData_Basicstatusgrowth> m_basicData;
  int32_t m_nOffset = 1;

  FIELDS(CharacterStatusEntity, PricedView, (Ref<AtlasImage>, m_statusIcon) (Ref<LocalizeString>, m_statusName) (Ref<Element>, m_arrowIcon)
    (Ref<LocalizeString>, m_currentStatusValue) (Ref<LocalizeString>, m_nextStatusValue) (Ref<Node>, m_buttonParent) (Ref<Node>, m_disable) (Ref<Node>, m_lock)
    (Ref<ExtensionButton>, m_enableParent) (Ref<Node>, m_enable) (Ref<Node>, m_notenough) (Ref<Node>, m_maximum) (Ref<RedDotOf<StatusStep>>, m_redDot)
    (Ref<AtlasImage>, m_currencyIcon) (Ref<LocalizeString>, m_priceText) (Ref<AtlasImage>, m_currencyIcon_notEnough)
    (Ref<LocalizeString>, m_priceText_notEnough) (Ref<LocalizeString>, m_conditionText) (Ref<AtlasImage>, m_specialBtnBackground)
    (Ref<AtlasImage>, m_specialBtnCurrencyBackground) (Opt<UIParticleController>, m_iconParticle));
  METHODS((OnClick_Upgrade));
};
