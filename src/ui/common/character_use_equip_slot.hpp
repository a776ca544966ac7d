#pragma once
#include "ui/common/equipment_slot_base.hpp"

// What the player wears of one kind. A press opens the equipment screen there; if it is open, its list stays as it is.
class CharacterUseEquipSlot : public Component {
 public:
  static inline Event<int32_t> OnClickWornEvent;  // for the equipment screen
  void Initialize();

 private:
  void OnClick();

  FIELDS(CharacterUseEquipSlot, Component, (EquipmentType, m_eEquipmentType, EquipmentType::Weapon) (Ref<EquipmentSlotBase>, m_slotBase) (bool, m_isContentsLock));
  METHODS((OnClick));
};
