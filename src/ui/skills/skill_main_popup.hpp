#pragma once
#include "ui/framework/gui_base.hpp"
#include "ui/skills/skill_information_parent.hpp"
#include "ui/skills/skill_inventory_slot.hpp"

TABS(SkillStyleCategoryButtonBase, SkillStyleCategoryButtonMenuBase, StyleType);

// The skills of one fighting style; a press opens the details of one, another closes them.
class SkillInventoryParent : public Component {
 public:
  void Initialize(StyleType _style);

 private:
  void OnEnabled() override;
  void OnStyle(StyleType _style);
  void Refresh();
  void OnItem(int32_t _index, SkillInventorySlot& _item);
  void OnSkill(int32_t _skillID);
  void OnExitInformation();

  StyleType m_style = StyleType::OneHandMeele;
  std::vector<int32_t> m_skills;
  int32_t m_selected = 0;

  FIELDS(SkillInventoryParent, Component, (Ref<SkillInformationParent>, m_skillInformationParent) (Ref<ScrollContentOf<SkillInventorySlot>>, m_scrollContent)
    (Ref<SkillStyleCategoryButtonMenuBase>, m_styleCategory));
};

// Skills by fighting style. Links name the style by its number.
class SkillMainPopup : public GuiBase {
 public:
  void Initialize(StyleType _style);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;
  void OnExit() override;  // the details first

 private:
  void OnFinish() override;
  void OnLeave() override;

  FIELDS(SkillMainPopup, GuiBase, (Ref<Node>, m_bottomParent) (Ref<SkillInformationParent>, m_skillInformationParent)
    (Ref<SkillInventoryParent>, m_skillInventoryParent));
};
