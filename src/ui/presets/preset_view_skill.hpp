#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/preset_number_button.hpp"
#include "ui/common/preset_style_skill.hpp"
#include "ui/presets/auto_switches.hpp"
#include "ui/skills/skill_inventory_slot.hpp"

class PresetSkillAutoParent : public AutoSwitches {
  FIELDS(PresetSkillAutoParent, AutoSwitches);
};

// Both fighting styles of a preset with four skills each, and the skills to choose from. The player presses a skill and then its
// place, or an empty place and then a skill.
class PresetView_Skill : public Component {
 public:
  void Initialize(ContentsType _contents);
  bool HasChanges() const;
  void Save();
  void ChangePresetButton(int32_t _preset);  // asks first when the one that is shown has changes
  void ShowStyle(StyleType _style);
  static void AskToSave(Action<> _onYes, Action<> _onNo, Action<> _onStay);

 private:
  void OnEnabled() override;
  void ShowRows();
  void ShowFirst() { ShowStyle(StyleType::OneHandMeele); }
  void ShowSecond() { ShowStyle(StyleType::Magician); }
  void OnItem(int32_t _index, SkillInventorySlot& _item);
  void OnSkill(int32_t _skillID);
  void OnEquip(SkillSlot _slot, int32_t _skillID, StyleType _style);
  void OnEmpty(StyleType _style, SkillSlot _slot, bool _isPicked);
  void SwitchTo(int32_t _preset);
  void OnClick_Reset();
  void OnClick_Save();

  ContentsType m_contents = ContentsType::Stage;
  StyleType m_style = StyleType::OneHandMeele;
  int32_t m_preset = 0, m_armed = 0;
  SkillSlot m_picked = SkillSlot::NONE;  // an empty place of the style that is shown
  std::vector<int32_t> m_skills;

  FIELDS(PresetView_Skill, Component, (Ref<PresetStyleSkillParent>, m_firstStyle) (Ref<PresetStyleSkillParent>, m_secondStyle)
    (Ref<ScrollContentOf<SkillInventorySlot>>, m_scrollContent) (Ref<ExtensionButton>, m_firstStyleBtn_Enable)
    (Ref<ExtensionButton>, m_firstStyleBtn_Disable) (Ref<ExtensionButton>, m_secondStyleBtn_Enable) (Ref<ExtensionButton>, m_secondStyleBtn_Disable)
    (Ref<Node>, m_scrollEmpty) (List<Ref<PresetNumberButton>>, m_presetNumberButtons) (Ref<PresetSkillAutoParent>, m_skillAutoParent));
  METHODS((OnClick_Reset) (OnClick_Save));
};
