#include "ui/common/character_use_equip_slot.hpp"

#include "core/helper_sound.hpp"
#include "core/screens.hpp"
#include "growth/equipment_data_manager.hpp"

REGISTER(Component, CharacterUseEquipSlot);

void CharacterUseEquipSlot::Initialize() {
  m_slotBase->Release();
  if (const auto worn = EquipmentDataManager::Instance().GetWearEquipmentData(m_eEquipmentType))
    return m_slotBase->InitializeUserInformation(*worn, true);
  m_slotBase->SetEmptyEquipmentIconSlot(m_eEquipmentType);
  if (m_isContentsLock) m_slotBase->SetActiveLock(true);
}

void CharacterUseEquipSlot::OnClick() {
  if (m_isContentsLock) return;
  const auto worn = EquipmentDataManager::Instance().GetWearEquipmentData(m_eEquipmentType);
  Screens::Get().Close("CharacterStatusPopup");
  const bool isListOpen = Screens::Get().IsOpen("CharacterEquipmentPopup");
  if (worn && isListOpen) return OnClickWornEvent.Raise(worn->ID());
  if (isListOpen) Helper_Sound::Play_SlotSelectSFX();  // it turns to what is missing
  Screens::Get().Open("CharacterEquipmentPopup", GuiLayer::Layer3, {0, static_cast<int32_t>(m_eEquipmentType), worn ? worn->ID() : 0});
}
