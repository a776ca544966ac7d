#include "ui/common/preset_companion_equip_slot.hpp"

#include "base/biginteger_manager.hpp"

REGISTER(Component, PresetCompanionEquipSlot);

void PresetCompanionEquipSlot::Initialize(ContentsType _contents, int32_t _slot, OnPress _onPress) {
  m_slotIndex = _slot;
  m_onPress = std::move(_onPress);
  m_userData = CompanionDataManager::Instance().GetTempPresetCompanionData(_contents, _slot);
  SetActiveSelected(false);
  m_emptyObject->SetActive(!m_userData);
  m_disableObject->SetActive(m_userData.has_value());
  if (!m_userData) return ShowBackground(ElementType::None);
  const auto row = m_userData->CharacterTable();
  ShowCharacter(*row, m_userData->Level(), m_userData->Awaken());
  ShowPicture(row->IllustSkeletonName + "_Equip");
  m_totalPowerText->SetCustomText(BigintegerManager::BigIntegerToStringSuffix(m_userData->GetTotalPower()));
}
