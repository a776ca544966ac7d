#pragma once
#include "balance/index/overleap.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/priced_view.hpp"
#include "ui/progress/growth_badges.hpp"

// One stat of this overleap level, and the button that enchants it.
class CharacterEnchantStatusEntity : public PricedView {
 public:
  void Initialize(const TableData_Enchantstatus& _data, int32_t _offset);

 private:
  void ShowState() override;
  void ShowPrice();
  void OnClick_Upgrade();

  RowPtr<TableData_Enchantstatus> m_basicData;
  int32_t m_offset = 1;

  FIELDS(CharacterEnchantStatusEntity, PricedView, (Ref<AtlasImage>, m_statusIcon) (Ref<LocalizeString>, m_statusName) (Ref<Element>, m_arrowIcon)
    (Ref<LocalizeString>, m_currentStatusValue) (Ref<LocalizeString>, m_nextStatusValue) (Ref<Node>, m_disable) (Ref<Node>, m_enable) (Ref<Node>, m_maximum)
    (Ref<ExtensionButton>, m_upgradeBtn) (Ref<AtlasImage>, m_currencyIcon_enable) (Ref<AtlasImage>, m_currencyIcon_disable)
    (Ref<LocalizeString>, m_priceText_enable) (Ref<LocalizeString>, m_priceText_disable) (Ref<RedDotOf<StatusStep>>, m_reddot)
    (Opt<UIParticleController>, m_iconParticle));
  METHODS((OnClick_Upgrade));
};
