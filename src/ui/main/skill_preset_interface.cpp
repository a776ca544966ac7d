#include "ui/main/skill_preset_interface.hpp"

#include "core/helper_sound.hpp"
#include "core/screens.hpp"
#include "engine/assets/localize_manager.hpp"
#include "growth/skill_data_manager.hpp"
#include "ui/main/preset_in_use.hpp"

REGISTER(Component, SkillPresetButton);
REGISTER(Component, SkillWeaponSwapObject);
REGISTER(Component, SkillWeaponSwapper);
REGISTER(Component, SkillPresetInterface);

namespace {
std::string WholeSeconds(float _seconds) { return std::to_string(static_cast<int32_t>(std::ceil(_seconds))); }
}

void SkillPresetButton::Initialize(int32_t _index) {
  m_nSlotIndex = _index;
  m_enableIndex->SetCustomText(std::to_string(_index + 1));
  m_disableIndex->SetCustomText(std::to_string(_index + 1));
}

bool SkillPresetButton::IsEmpty() const { return SkillDataManager::Instance().IsEmptyPreset(PresetInUse(), m_nSlotIndex); }

void SkillPresetButton::OnFixedStep() {
  const BattleManager& battle = BattleManager::Instance();
  const bool isEmpty = IsEmpty(), isInUse = battle.CurrentSkillPreset == m_nSlotIndex;
  m_enable->SetActive(isInUse);
  m_disable->SetActive(!isInUse);
  m_disable->SetOpacity(isEmpty ? 0.45f : 1);
  const float left = battle.SkillPresetChangeCooltime;
  m_cooltime->SetActive(!isEmpty && left > 0);
  m_cooltime->SetFill(left / battle.constants.PreSetSwapCoolTime);
}

void SkillPresetButton::OnClick() {
  const BattleManager& battle = BattleManager::Instance();
  if (battle.CurrentBattleState != BattleState::Playing || battle.CurrentSkillPreset == m_nSlotIndex) return;
  Helper_Sound::Play_ButtonTapSFX();
  const LocalizeManager& texts = LocalizeManager::Instance();
  if (const float left = battle.SkillPresetChangeCooltime; left > 0)
    return Screens::Get().Toast(texts.GetLocalizeStr("ui_skill_s_presetcooltime", {WholeSeconds(left)}), 1);
  if (IsEmpty()) return Screens::Get().Toast(texts.GetLocalizeStr("ui_preset_s_preset_blank"), 1);
  SkillDataManager::Instance().ChangePreset(battle.CurrentContentsType, m_nSlotIndex);
}

void SkillWeaponSwapper::OnCreated() {
  const ContentsType type = ContentsType::Stage;
  if (weaponSwapObjects.size() != 2) throw BadInput("there are two styles");
  weaponSwapObjects[0]->Initialize(0, SkillDataManager::GetCurrentFirstStyle(type));
  weaponSwapObjects[1]->Initialize(1, SkillDataManager::GetCurrentSecondStyle(type));
}

void SkillWeaponSwapObject::Initialize(int32_t _slotID, StyleType _style) {
  m_nSlotID = _slotID;
  if (const auto row = TableManager::Skill::GetBattleStyle(_style)) m_icon->SetAtlas(AtlasType::UIICON, row->Icon_Small);
}

bool SkillWeaponSwapObject::IsInUse() const {
  const auto hero = BattleManager::Instance().field.PlayerUnit();
  return m_nSlotID == (hero ? static_cast<int32_t>(hero->CurrentStyle) - 1 : 0);
}

void SkillWeaponSwapObject::OnFrame() {
  const BattleManager& battle = BattleManager::Instance();
  const bool isInUse = IsInUse();
  const float left = isInUse ? 0 : battle.StyleChangeCooltime;
  m_active->SetActive(isInUse);
  m_cooltimeImage->SetFill(left / battle.constants.StyleChangeCooltime);
  const int32_t seconds = static_cast<int32_t>(std::ceil(left));
  if (std::exchange(m_shownSeconds, seconds) != seconds) m_cooltime->SetCustomText(seconds > 0 ? std::to_string(seconds) : "");
}

void SkillWeaponSwapObject::OnClick() {
  BattleManager& battle = BattleManager::Instance();
  if (battle.CurrentBattleState != BattleState::Playing) return;
  Helper_Sound::Play_StyleSwapSFX();
  if (battle.StyleChangeCooltime <= 0 && !IsInUse()) battle.ChangeStyle();
}

void SkillPresetInterface::OnCreated() {
  for (size_t i = 0; i < m_liPresetButton.size(); i++) m_liPresetButton[i]->Initialize(static_cast<int32_t>(i));
}
void SkillPresetInterface::OnEnabled() {
  Listen(BattleManager::Instance().OnSetBattle, &SkillPresetInterface::OnSetBattle);
  OnSetBattle();
}
void SkillPresetInterface::OnSetBattle() { m_presetButton->SetActive(BattleManager::Instance().IsStageMode()); }
void SkillPresetInterface::OnClick_PresetButton() { OpenPresetInUse(); }
