#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/equipment_slot_base.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"
#include "ui/progress/red_dot.hpp"

// The chosen item itself, and everything that can be done with it.
class EquipmentInformationViewUpper : public Component {
 public:
  void Initialize(int32_t _equipID);

 private:
  void OnCreated() override;
  void ShowButtons(const EquipmentData& _item);
  void ShowPrice(const EquipmentData& _item);
  void OnClick_Equipment();
  void OnClick_Upgrade();
  void OnClick_Compose();
  void OnClick_Awake();

  int32_t m_id = 0;

  FIELDS(EquipmentInformationViewUpper, Component, (Ref<EquipmentSlotBase>, m_slotBase) (Ref<LocalizeString>, m_equipmentName) (Ref<LocalizeString>, m_equipmentLevel)
    (Ref<LocalizeString>, m_equipmentMaxLevel) (Ref<LocalizeString>, m_equipmentAmount) (Ref<Node>, m_buttonGroup) (Ref<AtlasImage>, m_equipmentPriceIcon)
    (Ref<LocalizeString>, m_equipmentBtnPrice) (Ref<AtlasImage>, m_equipmentPriceIcon_Disable) (Ref<LocalizeString>, m_equipmentBtnPrice_Disable)
    (Ref<ExtensionButton>, m_upgradeBtn) (Ref<Node>, m_disableUpgradeBtn) (Ref<Node>, m_maximumBtn) (Ref<Node>, m_composeBtn)
    (Ref<Node>, m_disableComposeBtn) (Ref<Node>, m_awakeBtn) (Ref<Node>, m_disableAwakeBtn) (Ref<Node>, m_maxAwakeBtn) (Ref<Node>, m_equipBtn)
    (Ref<Node>, m_disableEquipBtn) (Opt<QuestGuidePointerEvent>, m_upgradePointerEvent) (Opt<QuestGuidePointerEvent>, m_equipPointerEvent)
    (Ref<RedDotOf<EquipmentData>>, m_reddotAwaken) (Opt<UIParticleController>, m_slotParticle));
  METHODS((OnClick_Equipment) (OnClick_Upgrade) (OnClick_Compose) (OnClick_Awake));
};
