#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/equipment_slot_base.hpp"
#include "ui/framework/gui_base.hpp"

// What is worn at one place, with its next level or awakening.
class EquipmentQuickUpgradeSlotEntity : public Component {
 public:
  void Initialize();

 private:
  void OnClick_Upgrade();
  void OnClick_Awake();
  void OnDone();

  FIELDS(EquipmentQuickUpgradeSlotEntity, Component, (EquipmentType, m_eEquipmentType) (bool, m_bIsLock) (Ref<EquipmentSlotBase>, m_slotBase)
    (Ref<AtlasImage>, m_upgradePriceIcon) (Ref<AtlasImage>, m_awakePriceIcon) (Ref<LocalizeString>, m_upgradePrice) (Ref<LocalizeString>, m_awakePrice)
    (Ref<ExtensionButton>, m_upgradeBtn) (Ref<Node>, m_awakeBtn) (Ref<Node>, m_maxBtn) (Opt<UIParticleController>, m_slotParticle));
  METHODS((OnClick_Upgrade) (OnClick_Awake));
};

// Everything that is worn, to be made better without opening each piece.
class EquipmentQuickUpgradePopup : public GuiBase {
 public:
  void Initialize();
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

  FIELDS(EquipmentQuickUpgradePopup, GuiBase, (List<Ref<EquipmentQuickUpgradeSlotEntity>>, m_liSlotEntity));
};
