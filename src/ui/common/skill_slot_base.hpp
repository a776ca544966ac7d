#pragma once
#include "balance/index/skills.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "ui/common/grade_slot.hpp"

// One skill as an icon. It draws what it is told and knows nothing by itself.
class SkillSlotBase : public GradeSlot {
 public:
  void Release();
  void InitializeTable(int32_t _skillid) override;  // empty for what no table has
  void ShowRow(const TableData_Skillbase& _row);

  void SetSkillIcon(const std::string& _name);
  void SetGrade(GeneralGradeType _grade) {
    ShowGrade(_grade, *m_gradeBackground, *m_gradeFrame, *m_gradeIcon, &ExtensionAtlas::SetSkillGradeFrame);
  }
  void SetActiveEmpty(bool _isShown) { m_emptySlot->SetActive(_isShown); }
  void SetActiveLock(bool _isShown);
  void SetActiveSelected(bool _isShown);
  void SetActiveSlider(bool _isShown) { m_slider->SetActive(_isShown); }
  void SetLevelText(int32_t _level);
  void SetGradeStar(int32_t _amount);
  void SetSlider(int32_t _amount, int32_t _needed);

  FIELDS(SkillSlotBase, GradeSlot, (Opt<Node>, m_emptySlot) (Opt<AtlasImage>, m_selected) (Opt<AtlasImage>, m_selectBackground) (Opt<AtlasImage>, m_skillIcon)
    (Opt<AtlasImage>, m_iconLock) (Opt<AtlasImage>, m_skillLock) (Opt<Node>, m_levelParent) (Opt<LocalizeString>, m_levelText)
    (List<Ref<AtlasImage>>, m_gradeStar) (Opt<AtlasImage>, m_gradeBackground) (Opt<AtlasImage>, m_gradeFrame) (Opt<AtlasImage>, m_gradeIcon)
    (Opt<Gauge>, m_slider) (Opt<LocalizeString>, m_sliderAmountText));
};
