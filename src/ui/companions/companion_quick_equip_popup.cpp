#include "ui/companions/companion_quick_equip_popup.hpp"

#include "core/helper_sound.hpp"

REGISTER(Component, CompanionQuickEquipPopup);

void CompanionQuickEquipPopup::OnCreate() {
  for (size_t i = 0; i < m_buttonList.size(); i++)
    m_buttonList[i]->AddOnClick({this, [this, slot = static_cast<int32_t>(i)] { OnRemove(slot); }});
}

void CompanionQuickEquipPopup::Initialize(const CompanionUserData& _companion) {
  m_companion = _companion;
  m_presetScroll->Initialize(ContentsType::Stage, {this, &CompanionQuickEquipPopup::OnContents});
  InitializeSlots();
}

void CompanionQuickEquipPopup::InitializeSlots() {
  for (size_t i = 0; i < m_slots.size(); i++) {
    PresetCompanionEquipSlot& slot = *m_slots[i];
    slot.Initialize(m_presetScroll->CurrentContentsType(), static_cast<int32_t>(i), {this, &CompanionQuickEquipPopup::OnSlot});
    slot.SetActiveSelected(slot.GetUnitID() != m_companion.ID());  // marks where he can go
    m_buttonList[i]->SetActive(slot.GetUnitID() > 0);
  }
}

void CompanionQuickEquipPopup::OnSlot(bool, int32_t _slot) {
  if (m_slots[static_cast<size_t>(_slot)]->GetUnitID() == m_companion.ID()) return;
  Helper_Sound::Play_EquipSFX();
  CompanionDataManager::Instance().SetPresetTempData(m_presetScroll->CurrentContentsType(), _slot, m_companion);
  Apply();
}

void CompanionQuickEquipPopup::OnRemove(int32_t _slot) {
  CompanionDataManager::Instance().SetPresetEmptyData(m_presetScroll->CurrentContentsType(), _slot);
  Apply();
}

void CompanionQuickEquipPopup::Apply() {
  CompanionDataManager::Instance().Send_CompanionPreset(m_presetScroll->CurrentContentsType(), {});
  InitializeSlots();
}
