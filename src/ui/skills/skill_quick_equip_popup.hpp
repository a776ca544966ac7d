#pragma once
#include "ui/common/preset_content_scroll.hpp"
#include "ui/common/preset_number_button.hpp"
#include "ui/common/preset_style_skill.hpp"
#include "ui/framework/gui_base.hpp"

// Puts one skill into a place of a preset and saves it.
class SkillQuickEquipPopup : public GuiBase {
 public:
  void Initialize(ContentsType _contents, int32_t _skillID, int32_t _presetID);

 private:
  void OnContents(ContentsType _contents) { Initialize(_contents, m_skillID, m_presetIndex); }
  void OnPreset(int32_t _presetID) { Initialize(m_contentsType, m_skillID, _presetID); }
  void OnEquip(SkillSlot _slot, int32_t _skillID, StyleType _style);

  ContentsType m_contentsType = ContentsType::Stage;
  int32_t m_skillID = 0, m_presetIndex = 0;

  FIELDS(SkillQuickEquipPopup, GuiBase, (Ref<PresetContentScroll>, m_presetContentScroll) (List<Ref<PresetStyleSkillSlot>>, m_slotList)
    (List<Ref<PresetNumberButton>>, m_presetList));
};
