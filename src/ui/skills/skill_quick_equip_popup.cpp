#include "ui/skills/skill_quick_equip_popup.hpp"

#include "core/helper_sound.hpp"

REGISTER(Component, SkillQuickEquipPopup);

void SkillQuickEquipPopup::Initialize(ContentsType _contents, int32_t _skillID, int32_t _presetID) {
  m_contentsType = _contents;
  m_skillID = _skillID;
  m_presetIndex = _presetID;
  m_presetContentScroll->Initialize(_contents, {this, &SkillQuickEquipPopup::OnContents});
  PresetNumberButton::InitializeAll(m_presetList, _presetID, {this, &SkillQuickEquipPopup::OnPreset});
  const StyleType style = TableManager::Skill::GetSkillStyleType(_skillID);
  for (size_t i = 0; i < m_slotList.size(); i++) {
    m_slotList[i]->Initialize({.contents = _contents, .preset = _presetID, .style = style, .slot = static_cast<SkillSlot>(i + 1)});
    m_slotList[i]->SetActiveFrame(true);
    m_slotList[i]->Arm(_skillID, {this, &SkillQuickEquipPopup::OnEquip});
  }
}

void SkillQuickEquipPopup::OnEquip(SkillSlot _slot, int32_t _skillID, StyleType _style) {
  Helper_Sound::Play_EquipSFX();
  SkillDataManager::Instance().ChangeSkillSlotStyleID(m_contentsType, m_presetIndex, _slot, _style, _skillID);
  SkillDataManager::Instance().Send_SkillPresetApply(m_contentsType, m_presetIndex, {});
  OnExit();
}
