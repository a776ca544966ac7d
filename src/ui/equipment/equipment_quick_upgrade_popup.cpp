#include "ui/equipment/equipment_quick_upgrade_popup.hpp"

#include "base/biginteger_manager.hpp"
#include "growth/equipment_data_manager.hpp"

REGISTER(Component, EquipmentQuickUpgradeSlotEntity);
REGISTER(Component, EquipmentQuickUpgradePopup);

void EquipmentQuickUpgradePopup::Initialize() {
  for (const Ref<EquipmentQuickUpgradeSlotEntity>& slot : m_liSlotEntity) slot->Initialize();
}

void EquipmentQuickUpgradeSlotEntity::Initialize() {
  const std::optional<EquipmentData> item =
      m_bIsLock ? std::nullopt : EquipmentDataManager::Instance().GetWearEquipmentData(m_eEquipmentType);
  const bool canLevel = item && !item->IsMaxLevel(), canAwake = item && !canLevel && !item->IsMaxAwaken();
  m_slotBase->Release();
  m_upgradeBtn->SetActive(canLevel);
  m_awakeBtn->SetActive(canAwake);
  m_maxBtn->SetActive(item && !canLevel && !canAwake);
  if (!item) {
    m_slotBase->SetEmptyEquipmentIconSlot(m_eEquipmentType);
    m_slotBase->SetActiveLock(m_bIsLock);
    return;
  }
  m_slotBase->InitializeUserInformation(*item, true);
  m_upgradeBtn->SetStopCondition([id = item->ID()] { return !EquipmentData(id).IsPossibleUpgrade(); });
  ExtensionAtlas::SetCurrencyIcon(*m_upgradePriceIcon, item->Table()->CostRequireType, false);
  m_upgradePrice->SetCustomText(BigintegerManager::BigIntegerToStringSuffix(item->GetUpgradeCost()));
  m_awakePriceIcon->SetAtlas(AtlasType::UIICON, item->Table()->Icon);
  if (const auto step = TableManager::Equipment::GetEquipmentAwaken(item->Awaken()))
    m_awakePrice->SetCustomText("x" + std::to_string(step->EquipmentAwakenNeedGoods));
}

void EquipmentQuickUpgradeSlotEntity::OnClick_Upgrade() {
  if (const auto item = EquipmentDataManager::Instance().GetWearEquipmentData(m_eEquipmentType))
    EquipmentDataManager::Instance().Send_UpgradeEquipment(item->ID(), {this, &EquipmentQuickUpgradeSlotEntity::OnDone});
}
void EquipmentQuickUpgradeSlotEntity::OnClick_Awake() {
  if (const auto item = EquipmentDataManager::Instance().GetWearEquipmentData(m_eEquipmentType))
    EquipmentDataManager::Instance().Send_AwakeEquipment(item->ID(), {this, &EquipmentQuickUpgradeSlotEntity::OnDone});
}
void EquipmentQuickUpgradeSlotEntity::OnDone() {
  Initialize();
  m_slotParticle->PlayParticle();
}
