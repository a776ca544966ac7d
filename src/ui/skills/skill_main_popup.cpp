#include "ui/skills/skill_main_popup.hpp"

#include "growth/player_growth.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/main/main_interface_popup.hpp"

REGISTER(Component, SkillStyleCategoryButtonBase);
REGISTER(Component, SkillStyleCategoryButtonMenuBase);
REGISTER(Component, SkillInventoryParent);
REGISTER(Component, SkillMainPopup);

void SkillInventoryParent::OnEnabled() {
  Listen(ButtonBase<StyleType>::OnClickEvent, &SkillInventoryParent::OnStyle);
  Listen(SkillDataManager::OnChangeSkillPresetDataEvent, &SkillInventoryParent::Refresh);
  Listen(m_scrollContent->eventItemUpdate, &SkillInventoryParent::OnItem);
}

void SkillInventoryParent::Initialize(StyleType _style) {
  m_selected = 0;
  m_styleCategory->InitializeTab(_style);
  OnStyle(_style);
}

void SkillInventoryParent::OnStyle(StyleType _style) {
  m_style = _style;
  Refresh();
}

void SkillInventoryParent::Refresh() {
  m_skills = SkillInventorySlot::SkillsOf(m_style);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(m_skills.size()));
}

void SkillInventoryParent::OnItem(int32_t _index, SkillInventorySlot& _item) {
  const int32_t id = m_skills.at(static_cast<size_t>(_index));
  const bool isEquipped = SkillDataManager::Instance().IsCurrentPresetEquippedSkill(ContentsType::Stage, id);
  const bool isChoice = !isEquipped && TableManager::Skill::GetSkillStyleType(m_selected) != m_style;
  _item.Initialize(id, true, {.isSelected = id == m_selected, .isEquipped = isEquipped, .isChoice = isChoice},
                   {this, &SkillInventoryParent::OnSkill});
}

void SkillInventoryParent::OnSkill(int32_t _skillID) {
  if (_skillID == m_selected) return m_skillInformationParent->Exit();
  m_selected = _skillID;
  m_skillInformationParent->Initialize(SkillInformationCategoryType::Effect, _skillID, {this, &SkillInventoryParent::OnExitInformation});
  m_scrollContent->TryListUpdate();
}

void SkillInventoryParent::OnExitInformation() {
  m_selected = 0;
  m_scrollContent->TryListUpdate();
}

void SkillMainPopup::Initialize(StyleType _style) {
  if (const auto main = GuiManager::Instance().Find<MainInterfacePopup>()) main->SetBottomParent(true, &*m_bottomParent);
  m_skillInformationParent->GetNode().SetActive(false);
  m_skillInventoryParent->Initialize(_style);
}

void SkillMainPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  const bool isMagician = !_subIndex.empty() && _subIndex[0] == static_cast<int32_t>(StyleType::Magician);
  Initialize(isMagician ? StyleType::Magician : StyleType::OneHandMeele);
}

void SkillMainPopup::OnExit() {
  if (m_skillInformationParent->GetNode().IsActive()) m_skillInformationParent->Exit();
  else GuiBase::OnExit();
}

void SkillMainPopup::OnFinish() {
  if (const auto main = GuiManager::Instance().Find<MainInterfacePopup>()) main->SetBottomParent(false, nullptr);
}
void SkillMainPopup::OnLeave() { PlayerGrowth::Instance().Flush(); }
