#include "ui/common/character_information_parent.hpp"

#include "balance/index/status.hpp"
#include "core/screens.hpp"
#include "engine/assets/localize_manager.hpp"
#include "engine/skeleton/player_skeleton.hpp"
#include "growth/character_skin_data_manager.hpp"
#include "growth/equipment_data_manager.hpp"
#include "growth/helper_calculate.hpp"
#include "growth/status_data_manager.hpp"
#include "ui/common/stat_text.hpp"

REGISTER_ITEM(UIStatusText);
REGISTER(Component, CharacterInformationParent);

namespace {
std::string WithLimit(const std::string& _value, StatusType _stat) {
  const auto row = TableManager::Status::GetCharacterStatus(_stat);
  if (!row || row->Max <= 0) return _value;
  return _value + "<color=#BFBFBF>/" + StatusDataManager::Instance().GetStatusMaxValueMeasure(_stat) + "</color>";
}

// Three stats show what they come to in battle, all others their total beside its limit.
std::string TotalText(StatusType _stat) {
  const StatusDataManager& status = StatusDataManager::Instance();
  switch (_stat) {
    case StatusType::Attack: return status.GetAttackStatusRealizeValueBigIntegerTotalMeasure();
    case StatusType::MaxHealthPoint: return status.GetHealthStatusRealizeValueBigIntegerTotalMeasure();
    case StatusType::EnemyKillHealing: return status.GetEnemyKillingHealthStatusRealizeValueBigIntegerTotalMeasure();
    default: break;
  }
  return WithLimit(status.IsNumberMeasure(_stat) ? status.GetStatusRealizeValueBigIntegerTotalMeasure(_stat)
                                                 : status.GetStatusRealizeValueDoubleTotalMeasure(_stat),
                   _stat);
}
}

void UIStatusText::OnEnabled() {
  Listen(StatusDataManager::OnChangeStatusEvent, &UIStatusText::OnChangeStatus);
  Listen(Helper_Calculate::OnRefreshCalculate, &UIStatusText::Refresh);
}

void UIStatusText::OnChangeStatus(StatusType _eType) {
  if (_eType == m_eStatusType) Refresh();
}

void UIStatusText::Initialize(StatusType _eType) {
  m_eStatusType = _eType;
  m_nameText->SetLocaleKey(StatText::Key(_eType));
  m_valueText->SetCustomText(TotalText(_eType));
}

void CharacterInformationParent::OnEnabled() {
  Listen(StatusDataManager::OnChangeLevelEvent, &CharacterInformationParent::RefreshLevel);
  Listen(Helper_Calculate::OnRefreshCalculate, &CharacterInformationParent::RefreshPower);
  Listen(EquipmentDataManager::OnChangeEquipmentDataEvent, &CharacterInformationParent::Initialize_EquipmentSlot);
  Listen(m_scrollContent->eventItemUpdate, &CharacterInformationParent::ScrollContent_EventUpdate);
}

void CharacterInformationParent::Initialize(bool _bIsStatus) {
  RefreshLevel();
  RefreshPower();
  RefreshScrollContent();
  RefreshCharacterSkin();
  Initialize_EquipmentSlot();
  m_equipmentQuickBtnGrid->SetActive(!_bIsStatus);
}

void CharacterInformationParent::RefreshLevel() {
  const std::string level = std::to_string(StatusDataManager::Instance().GetLevel());
  m_levelText->SetCustomText("<color=#4dd2eb>Lv</color> <color=#1ae9ac>" + level + "</color>");
}

void CharacterInformationParent::RefreshPower() {
  const std::string name = LocalizeManager::Instance().GetLocalizeStr("ui_common_battlepower");
  m_powerText->SetCustomText("<color=#4dd2eb>" + name + "</color> " + StatusDataManager::Instance().GetTotalPowerMeasure());
}

void CharacterInformationParent::RefreshScrollContent() {
  for (const Ref<UIStatusText>& text : m_liMainStatus) text->Refresh();
  m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::Status::GetStatusOrderList().size()));
}

void CharacterInformationParent::ScrollContent_EventUpdate(int32_t _nIndex, UIStatusText& _text) {
  _text.Initialize(TableManager::Status::GetStatusOrderList().at(static_cast<size_t>(_nIndex)));
}

void CharacterInformationParent::RefreshCharacterSkin() {
  if (!m_characterSkeleton) return;
  const CharacterSkinDataManager& skins = CharacterSkinDataManager::Instance();
  Utils::SetPlayerSkeleton(m_characterSkeleton->GetSkeleton(), skins.GetEquipSkinID(SkinType::Cloth),
                           skins.GetEquipSkinID(SkinType::Weapon));
}

void CharacterInformationParent::Initialize_EquipmentSlot() {
  for (const Ref<CharacterUseEquipSlot>& slot : m_liEquipSlots) slot->Initialize();
}

void CharacterInformationParent::OnClick_QuickWearEquipButton() {
  EquipmentDataManager::Instance().Send_AutoWearEquipment(Action<>(this, &CharacterInformationParent::Initialize_EquipmentSlot));
  RefreshCharacterSkin();
}

void CharacterInformationParent::OnClick_QuickUpgradeEquipButton() { Screens::Get().Open("EquipmentQuickUpgradePopup", GuiLayer::Layer3); }
