#include "ui/equipment/character_equipment_popup.hpp"

#include "core/helper_sound.hpp"
#include "growth/equipment_data_manager.hpp"
#include "growth/player_growth.hpp"
#include "ui/equipment/equipment_popups.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/main/main_interface_popup.hpp"

REGISTER(Component, CharacterEquipmentCategoryButton);
REGISTER(Component, CharacterEquipmentCategoryMenuBase);
REGISTER(Component, CharacterEquipmentParentTabButton);
REGISTER(Component, CharacterEquipmentButtonMenuBase);
REGISTER(Component, EquipmentInformationParent);
REGISTER(Component, CharacterEquipmentView_General);
REGISTER(Component, CharacterEquipmentParent);
REGISTER(Component, CharacterEquipmentPopup);

void CharacterEquipmentCategoryButton::OnClick() {
  if (m_unlock && m_unlock->IsLockContents()) return m_unlock->OnClickUnlock();
  ButtonBase::OnClick();
}

void EquipmentInformationParent::OnEnabled() {
  Super::OnEnabled();
  Helper_Sound::Play_MainPopupOpenSFX();
  Listen(EquipmentDataManager::OnChangeEquipmentDataEvent, &EquipmentInformationParent::Refresh);
}

void EquipmentInformationParent::ShowState() {
  if (m_id != 0) m_infoView_Upper->Initialize(m_id);
}

void EquipmentInformationParent::Initialize(int32_t _equipID, Action<> _onExit) {
  m_id = _equipID;
  m_onExit = std::move(_onExit);
  m_specialParent->Initialize(_equipID);
  Refresh();
}

void EquipmentInformationParent::Refresh() {
  if (m_id == 0) return;
  const EquipmentData item(m_id);
  m_infoView_Upper->Initialize(m_id);
  m_holdStatus->Initialize_EquipmentHoldStatus(item);
  m_equipStatus->Initialize_EquipmentEquipStatus(item);
  m_maxLevelParent->Initialize(m_id);
}

void CharacterEquipmentView_General::OnEnabled() {
  Listen(ButtonBase<EquipmentType>::OnClickEvent, &CharacterEquipmentView_General::Initialize);
  Listen(m_scrollContent->eventItemUpdate, &CharacterEquipmentView_General::OnItem);
}

void CharacterEquipmentView_General::Initialize(EquipmentType _type) {
  m_type = _type;
  m_tab->InitializeTab(_type);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::Equipment::GetEquipmentBasicListWithEquipmentType(_type).size()));
}

void CharacterEquipmentView_General::Select(int32_t _equipID) {
  m_selected = _equipID;
  m_scrollContent->TryListUpdate();
}

void CharacterEquipmentView_General::OnSelect(int32_t _id) {
  Helper_Sound::Play_BtnSFX();
  SelectEvent.Raise(_id == m_selected ? 0 : _id);
}

void CharacterEquipmentView_General::OnItem(int32_t _index, EquipmentInventorySlot& _slot) {
  const int32_t id = TableManager::Equipment::GetEquipmentBasicListWithEquipmentType(m_type)[static_cast<size_t>(_index)].ID;
  _slot.Initialize(id, id == m_selected, {this, &CharacterEquipmentView_General::OnSelect});
}

void CharacterEquipmentView_General::OnClick_Compose() {
  GuiManager::Instance().Show<EquipmentQuickComposePopup>(GuiLayer::Layer3)->Initialize(m_type);
}

void CharacterEquipmentPopup::OnEnter() {
  Listen(ButtonBase<CharacterEquipmentCategoryType>::OnClickEvent, &CharacterEquipmentPopup::ShowCategory);
  Listen(m_characterEquipmentParent->m_viewGeneral->SelectEvent, &CharacterEquipmentPopup::OpenEquipmentInformation);
  Listen(CharacterUseEquipSlot::OnClickWornEvent, &CharacterEquipmentPopup::OpenEquipmentInformation);
}
void CharacterEquipmentPopup::OnFinish() {
  if (const auto main = GuiManager::Instance().Find<MainInterfacePopup>()) main->SetBottomParent(false, nullptr);
}
void CharacterEquipmentPopup::OnLeave() { PlayerGrowth::Instance().Flush(); }

void CharacterEquipmentPopup::Initialize(CharacterEquipmentCategoryType _category, EquipmentType _type) {
  if (const auto main = GuiManager::Instance().Find<MainInterfacePopup>()) main->SetBottomParent(true, &*m_bottomParent);
  m_type = _type;
  m_characterEquipmentParent->m_tab->InitializeTab(_category);
  ShowCategory(_category);
}

void CharacterEquipmentPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  Initialize(m_characterEquipmentParent->m_tab->GetLinked(_subIndex, CharacterEquipmentCategoryType::General),
             m_characterEquipmentParent->m_viewGeneral->GetLinked(_subIndex));
  if (_subIndex.size() > 2 && TableManager::Equipment::GetEquipmentBasic(_subIndex[2])) OpenEquipmentInformation(_subIndex[2]);
}

void CharacterEquipmentPopup::ShowCategory(CharacterEquipmentCategoryType _category) {
  m_characterEquipmentParent->m_viewGeneral->GetNode().SetActive(_category == CharacterEquipmentCategoryType::General);
  m_characterEquipmentParent->m_viewJewel->SetActive(_category == CharacterEquipmentCategoryType::Jewel);
  m_characterEquipmentParent->m_viewRelic->SetActive(_category == CharacterEquipmentCategoryType::Relic);
  m_characterEquipmentParent->m_viewGeneral->Initialize(m_type);
  OpenEquipmentInformation(0);
}

void CharacterEquipmentPopup::OpenEquipmentInformation(int32_t _equipID) {
  m_selected = _equipID;
  m_characterInformationParent->GetNode().SetActive(_equipID == 0);
  m_equipmentInformationParent->GetNode().SetActive(_equipID != 0);
  if (_equipID == 0) m_characterInformationParent->Initialize(false);
  else m_equipmentInformationParent->Initialize(_equipID, {this, [this] { OpenEquipmentInformation(0); }});
  m_characterEquipmentParent->m_viewGeneral->Select(_equipID);
}

void CharacterEquipmentPopup::OnExit() {
  if (m_selected) OpenEquipmentInformation(0);
  else GuiBase::OnExit();
}
