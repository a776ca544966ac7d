#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/equipment_slot_base.hpp"
#include "ui/common/priced_view.hpp"
#include "ui/progress/red_dot.hpp"

// SUCCESS or FAIL, floating up from the middle of what was tried.
class EquipmentJewelRankUpText : public Component {
 public:
  static void Show(Node& _place, bool _isSuccess);

 private:
  Routine Rise();

  FIELDS(EquipmentJewelRankUpText, Component, (Ref<LocalizeString>, MainText) (float, m_Height, 30) (float, m_UpDuration, 0.6f) (float, m_FadeInsertTime, 0.5f)
    (float, m_FadeDuration, 0.1f));
};

// One jewel. Up to the top level of its rank it is levelled up; there its rank is raised, with a chance to fail.
class EquipmentJewelEntity : public PricedView {
 public:
  void Initialize(int32_t _id);

 private:
  void ShowValues();
  void ShowState() override;
  void OnClick_Upgrade();
  void OnClick_Awaken();
  void OnRankUp(bool _isSuccess);

  int32_t m_id = 0;

  FIELDS(EquipmentJewelEntity, PricedView, (Ref<EquipmentSlotBase>, m_slotBase) (Ref<LocalizeString>, m_jewelName) (Ref<LocalizeString>, m_jewelLevel)
    (Ref<LocalizeString>, m_jewelStatusName) (Ref<LocalizeString>, m_jewelStatusBefore) (Ref<LocalizeString>, m_jewelStatusAfter) (Ref<Node>, m_statusArrow)
    (Ref<ExtensionButton>, m_upgradeBtn_Enable) (Ref<Node>, m_upgradeBtn_Disable) (Ref<AtlasImage>, m_upgradeIcon_Enable)
    (Ref<AtlasImage>, m_upgradeIcon_Disable) (Ref<LocalizeString>, m_upgradePrice_Enable) (Ref<LocalizeString>, m_upgradePrice_Disable)
    (Ref<Node>, m_awakenBtn_Enable) (Ref<Node>, m_awakenBtn_Disable) (Ref<AtlasImage>, m_awakenIcon_Enable) (Ref<AtlasImage>, m_awakenIcon_Disable)
    (Ref<LocalizeString>, m_awakenPrice_Enable) (Ref<LocalizeString>, m_awakenPrice_Disable) (Ref<LocalizeString>, m_awakenRatio_Enable)
    (Ref<LocalizeString>, m_awakenRatio_Disable) (Ref<Node>, m_maximumBtn) (Opt<UIParticleController>, m_particle) (Ref<RedDotOf<int32_t>>, m_reddot));
  METHODS((OnClick_Upgrade) (OnClick_Awaken));
};

// All jewels.
class CharacterEquipmentView_Jewel : public Component {
 private:
  void OnEnabled() override;
  void OnDisabled() override;
  void InitializeScroll();
  void OnItem(int32_t _index, EquipmentJewelEntity& _entity);

  FIELDS(CharacterEquipmentView_Jewel, Component, (Ref<ScrollContentOf<EquipmentJewelEntity>>, m_scrollContent));
};
