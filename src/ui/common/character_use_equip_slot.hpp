#pragma once
#include "ui/common/equipment_slot_base.hpp"

// What the player wears of one kind; a press opens the equipment screen there.
class CharacterUseEquipSlot : public Component {
 public:
  void Initialize();

 private:
  void OnClick();

  FIELDS(CharacterUseEquipSlot, Component, (EquipmentType, m_eEquipmentType, EquipmentType::Weapon) (Ref<EquipmentSlotBase>, m_slotBase) (bool, m_isContentsLock));
  METHODS((OnClick));
};
