#pragma once
#include "engine/ui/extension_button.hpp"
#include "growth/skill_data_manager.hpp"
#include "ui/common/skill_slot_base.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"

// Head of the skill details: level, copies, and what can be done with the skill.
class SkillInformationViewUpper : public Component {
 public:
  void Initialize(int32_t _skillID);

 private:
  void OnCreated() override;
  void ShowUpgrade(const TableData_Skillbase& _row);
  void OnClick_Upgrade();
  void OnClick_Equip();
  void OnClick_Preset();
  void OnClick_Decompose();

  int32_t m_skillID = 0;

  FIELDS(SkillInformationViewUpper, Component, (Ref<SkillSlotBase>, m_slotBase) (Ref<LocalizeString>, m_levelText) (Ref<LocalizeString>, m_bonusText)
    (Ref<LocalizeString>, m_maxLevelText) (Ref<Node>, m_buttonParent) (Ref<ExtensionButton>, m_upgradeBtn) (Ref<Node>, m_upgradeBtn_Disable)
    (Ref<Node>, m_maxLevelBtn) (Ref<AtlasImage>, m_upgradeIcon) (Ref<LocalizeString>, m_upgradePrice) (Ref<AtlasImage>, m_upgradeIcon_Disable)
    (Ref<LocalizeString>, m_upgradePrice_Disable) (Ref<QuestGuidePointerEvent>, m_guideEvent));
  METHODS((OnClick_Upgrade) (OnClick_Equip) (OnClick_Preset) (OnClick_Decompose));
};
