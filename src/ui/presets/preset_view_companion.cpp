#include "ui/presets/preset_view_companion.hpp"

#include "core/helper_sound.hpp"
#include "core/screens.hpp"

REGISTER_ITEM(PresetCompanionSlot);
REGISTER(Component, PresetView_Companion);

void PresetCompanionSlot::Initialize(ContentsType _contents, int32_t _id, bool _isSelected, Action<int32_t> _onClick) {
  m_characterBase->Initialize(_id, false, std::move(_onClick));
  m_equipped->SetActive(CompanionDataManager::Instance().IsEquipCompanion(_contents, _id));
  m_selected->SetActive(_isSelected);
}

void PresetView_Companion::Initialize(ContentsType _contents) {
  m_contentType = _contents;
  Pick(NONE, NONE);
  m_sortTabParent->Initialize({this, &PresetView_Companion::InitializeScroll});
}

void PresetView_Companion::InitializeScroll(const CompanionSortTabParent::Companions& _companions) {
  m_companions.clear();
  for (const CompanionUserData& companion : _companions)
    if (companion.Use()) m_companions.push_back(companion.ID());
  m_scrollEmpty->SetActive(m_companions.empty());
  m_scrollContent->TryListUpdate(static_cast<int32_t>(m_companions.size()));
}

void PresetView_Companion::OnItem(int32_t _index, PresetCompanionSlot& _item) {
  const int32_t id = m_companions.at(static_cast<size_t>(_index));
  _item.Initialize(m_contentType, id, id == m_selectedCompanion, {this, &PresetView_Companion::OnCompanion});
}

// Shows what the preset holds by now, too. A companion may go to any place, so all of them are marked.
void PresetView_Companion::Pick(int32_t _id, int32_t _slot) {
  m_selectedCompanion = _id;
  m_selectedSlot = _slot;
  for (size_t i = 0; i < m_equipSlotList.size(); i++) {
    const auto slot = static_cast<int32_t>(i);
    m_equipSlotList[i]->Initialize(m_contentType, slot, {this, &PresetView_Companion::OnPlace});
    m_equipSlotList[i]->SetActiveSelected(_id != NONE || slot == _slot);
  }
  m_scrollContent->TryListUpdate();
}

void PresetView_Companion::Put(int32_t _slot, int32_t _id) {
  CompanionDataManager::Instance().SetPresetTempData(m_contentType, _slot, CompanionUserData(_id));
  Pick(NONE, NONE);
}

void PresetView_Companion::OnCompanion(int32_t _id) {
  Helper_Sound::Play_BtnSFX();
  if (m_selectedSlot != NONE) {
    Helper_Sound::Play_EquipSFX();
    return Put(m_selectedSlot, _id);
  }
  if (m_selectedCompanion != _id) return Pick(_id, NONE);
  Helper_Sound::Play_RemoveSFX();
  Pick(NONE, NONE);
}

void PresetView_Companion::OnPlace(bool _isTaken, int32_t _slot) {
  Helper_Sound::Play_BtnSFX();
  if (m_selectedCompanion != NONE) {
    Helper_Sound::Play_EquipSFX();
    return Put(_slot, m_selectedCompanion);
  }
  if (!_isTaken || m_selectedSlot != NONE) Helper_Sound::Play_SlotSelectSFX();
  if (!_isTaken) return Pick(NONE, _slot == m_selectedSlot ? NONE : _slot);
  if (m_selectedSlot != NONE) return Put(m_selectedSlot, m_equipSlotList[static_cast<size_t>(_slot)]->GetUnitID());
  Helper_Sound::Play_RemoveSFX();
  CompanionDataManager::Instance().SetPresetEmptyData(m_contentType, _slot);
  Pick(NONE, NONE);
}

void PresetView_Companion::OnClick_Save() {
  Helper_Sound::Play_ApplySFX();
  CompanionDataManager::Instance().Send_CompanionPreset(m_contentType, {});
  Screens::Get().Toast("ui_preset_save_massage", 1);
}

void PresetView_Companion::OnClick_Clear() {
  Helper_Sound::Play_DeleteSFX();
  CompanionDataManager::Instance().ResetPreset(m_contentType);
  Pick(NONE, NONE);
}
