#include "ui/growth/character_status_popup.hpp"

#include "growth/preset_data_manager.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/main/main_interface_popup.hpp"

REGISTER(Component, CharacterStatusButtonBase);
REGISTER(Component, CharacterStatusButtonMenuBase);
REGISTER(Component, CharacterUpgradeParent);
REGISTER(Component, CharacterStatusPopup);

void CharacterStatusButtonBase::OnClick() {
  if (m_unlock->IsLockContents()) return m_unlock->OnClickUnlock();
  Super::OnClick();
}

void CharacterUpgradeParent::OnEnabled() {
  Listen(ButtonBase<CharacterStatusButtonType>::OnClickEvent, &CharacterUpgradeParent::OnClickTabButton);
}

void CharacterUpgradeParent::Initialize(CharacterStatusButtonType _eType) {
  m_buttonTab->InitializeTab(_eType);
  m_eCurrentType = _eType;
  RefreshView();
}

void CharacterUpgradeParent::OnClickTabButton(CharacterStatusButtonType _eType) {
  if (std::exchange(m_eCurrentType, _eType) != _eType) RefreshView();
}

void CharacterUpgradeParent::RefreshView() {
  m_upgradeView_General->GetNode().SetActive(m_eCurrentType == CharacterStatusButtonType::GeneralStatus);
  m_upgradeView_Enchant->GetNode().SetActive(m_eCurrentType == CharacterStatusButtonType::EnchantStatus);
  if (m_eCurrentType == CharacterStatusButtonType::GeneralStatus)
    m_upgradeView_General->Initialize(DataStorage::UserInterfaceCache::LoadGeneralMultiply());
  if (m_eCurrentType == CharacterStatusButtonType::EnchantStatus)
    m_upgradeView_Enchant->Initialize(DataStorage::UserInterfaceCache::LoadEnchantMultiply());
  m_upgradeView_AwakePower->GetNode().SetActive(m_eCurrentType == CharacterStatusButtonType::AwakeStatus);
  if (m_eCurrentType == CharacterStatusButtonType::AwakeStatus)
    m_upgradeView_AwakePower->Initialize(
        PresetDataManager::Instance().GetPresetItemNumber(PresetItemType::AwakePower, ContentsType::Stage));
}

void CharacterStatusPopup::Initialize(CharacterStatusButtonType _status) {
  if (const auto main = GuiManager::Instance().Find<MainInterfacePopup>()) main->SetBottomParent(true, m_bottomParent.Get());
  m_upgradeParent->Initialize(_status);
  m_informationParent->Initialize(true);
}

void CharacterStatusPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  const bool isTab = !_subIndex.empty() && !MembersOf(CharacterStatusButtonType()).NameOf(_subIndex[0]).empty();
  Initialize(isTab ? static_cast<CharacterStatusButtonType>(_subIndex[0]) : CharacterStatusButtonType::GeneralStatus);
  if (_subIndex.size() > 1) m_upgradeParent->SetAwakePowerPresetIndex(std::clamp(_subIndex[1], 0, 4));
}

void CharacterStatusPopup::OnFinish() {
  if (const auto main = GuiManager::Instance().Find<MainInterfacePopup>()) main->SetBottomParent(false, nullptr);
}
