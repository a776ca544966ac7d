#pragma once
#include "ui/common/preset_content_scroll.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/skills/preset_view_skill.hpp"

ENUM(PresetCategoryType, (Skill, 0) (Companion));
TABS(PresetCategoryButtonBase, PresetCategoryButtonMenuBase, PresetCategoryType);

// Presets of skills for every kind of battle. Nobody leaves one with changes without being asked about them.
class PresetManagePopup : public GuiBase {
 public:
  void Initialize(ContentsType _contents);
  void Initialize_Linked(const List<int32_t>&) override { Initialize(ContentsType::Stage); }
  void OnExit() override;

 private:
  void OnLeave() override { SkillDataManager::Instance().ReleasePresetDataAll(m_contents); }
  void OnContents(ContentsType _contents);
  void Leave(Action<> _next);

  ContentsType m_contents = ContentsType::Stage;

  FIELDS(PresetManagePopup, GuiBase, (Ref<PresetContentScroll>, m_contentScroll) (Ref<PresetCategoryButtonMenuBase>, m_categoryButtonMenu)
    (Ref<PresetView_Skill>, m_viewSkill));
};
