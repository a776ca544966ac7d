#pragma once
#include "ui/common/skill_slot_base.hpp"
#include "ui/framework/gui_base.hpp"

// What a skill does: the player's own, or a companion's.
class SkillInfomationPopup : public GuiBase {
 public:
  void Initialize(int32_t _skillID, int32_t _level, int32_t _bonus, int32_t _awaken);
  void Initialize_Player(int32_t _skillID);
  void Initialize_Companion(int32_t _skillID, int32_t _level);
  void Initialize_CompanionMax(const TableData_Playercharacter& _table, CompanionSkillType _type);  // as strong as it can become

  FIELDS(SkillInfomationPopup, GuiBase, (Ref<SkillSlotBase>, m_slotBase) (Ref<Node>, m_levelParent) (Ref<LocalizeString>, m_nameText)
    (Ref<LocalizeString>, m_levelText) (Ref<LocalizeString>, m_maxLevelText) (Ref<LocalizeString>, m_bonusText) (Ref<LocalizeString>, m_effectText));
};
