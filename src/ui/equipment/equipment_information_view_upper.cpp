#include "ui/equipment/equipment_information_view_upper.hpp"

#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"
#include "core/helper_sound.hpp"
#include "engine/ui/tween.hpp"
#include "growth/equipment_data_manager.hpp"
#include "ui/equipment/equipment_popups.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, EquipmentInformationViewUpper);

void EquipmentInformationViewUpper::OnCreated() {
  m_upgradeBtn->SetStopCondition([this] { return !EquipmentData(m_id).IsPossibleUpgrade(); });
}

void EquipmentInformationViewUpper::Initialize(int32_t _equipID) {
  m_id = _equipID;
  const EquipmentData item(_equipID);
  m_slotBase->Release();
  m_slotBase->InitializeUserInformation(item, false);
  m_equipmentName->SetLocaleKey(item.Table()->Name);
  m_equipmentLevel->SetCustomText("<color=#4dd2eb>Lv</color> " + std::to_string(item.Level()));
  m_equipmentMaxLevel->SetCustomText(std::to_string(item.GetMaxLevel()));
  m_equipmentAmount->SetCustomText(GroupedText(item.Amount()));
  ShowPrice(item);
  ShowButtons(item);
  m_reddotAwaken->Set(item);
  const bool isWeapon = item.Table()->Type == EquipmentType::Weapon;
  m_upgradePointerEvent->SetEmphasisType(isWeapon ? QuestEmphasisType::EquipmentUpgradeButton_Weapon
                                                  : QuestEmphasisType::EquipmentUpgradeButton_Armor);
  m_equipPointerEvent->SetEmphasisType(isWeapon ? QuestEmphasisType::EqupmentWearButton_Weapon
                                                : QuestEmphasisType::EqupmentWearButton_Armor);
}

void EquipmentInformationViewUpper::ShowPrice(const EquipmentData& _item) {
  const std::string price = BigintegerManager::BigIntegerToStringSuffix(_item.GetUpgradeCost());
  for (const Ref<LocalizeString>& text : {m_equipmentBtnPrice, m_equipmentBtnPrice_Disable}) text->SetCustomText(price);
  for (const Ref<AtlasImage>& icon : {m_equipmentPriceIcon, m_equipmentPriceIcon_Disable})
    ExtensionAtlas::SetCurrencyIcon(*icon, _item.Table()->CostRequireType, false);
}

void EquipmentInformationViewUpper::ShowButtons(const EquipmentData& _item) {
  m_buttonGroup->SetActive(_item.IsUsed());
  const bool isTop = _item.IsMaxLevel(), canPay = _item.IsValidUpgradeCost();
  m_upgradeBtn->SetActive(!isTop && canPay);
  m_disableUpgradeBtn->SetActive(!isTop && !canPay);
  m_maximumBtn->SetActive(isTop);
  const bool canCompose = _item.IsPossiblePromote() && _item.IsValidPromoteCost();
  m_composeBtn->SetActive(canCompose);
  m_disableComposeBtn->SetActive(!canCompose);
  const bool isAwake = _item.IsMaxAwaken(), canAwake = _item.IsValidAwakeCost();
  m_awakeBtn->SetActive(!isAwake && canAwake);
  m_disableAwakeBtn->SetActive(!isAwake && !canAwake);
  m_maxAwakeBtn->SetActive(isAwake);
  m_equipBtn->SetActive(!_item.Equipped());
  if (!_item.Equipped()) m_equipBtn->Get<ExtensionButton>()->SetLook(EquipmentDataManager::Instance().IsBetter(_item) ? "green" : "dark");
  m_disableEquipBtn->SetActive(_item.Equipped());
}

void EquipmentInformationViewUpper::OnClick_Equipment() {
  Helper_Sound::Play_EquipSFX();
  EquipmentDataManager::Instance().Send_WearEquipment(m_id, {});
}
void EquipmentInformationViewUpper::OnClick_Upgrade() {
  EquipmentDataManager::Instance().Send_UpgradeEquipment(m_id, {this, [this] {
                                                                  m_slotParticle->PlayParticle();
                                                                  Tween::Pop(*m_equipmentLevel);
                                                                }});
}
void EquipmentInformationViewUpper::OnClick_Compose() {
  GuiManager::Instance().Show<EquipmentComposePopup>(GuiLayer::Layer3)->Initialize(m_id);
}
void EquipmentInformationViewUpper::OnClick_Awake() {
  GuiManager::Instance().Show<EquipmentAwakePopup>(GuiLayer::Layer3)->Initialize(m_id);
}
