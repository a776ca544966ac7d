#pragma once
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "growth/equipment_data.hpp"
#include "ui/common/grade_slot.hpp"

// One item of equipment, relic or jewel as an icon. It draws what it is told and knows nothing by itself.
class EquipmentSlotBase : public GradeSlot {
 public:
  void Release();
  void InitializeTable(int32_t _equipid) override;
  void InitializeUserInformation(const EquipmentData& _data, bool _disableSlider);
  void InitializeDecomposeInformation(const EquipmentData& _data) { InitializeTable(_data.ID()); }
  void InitializeAwakeInformation(const EquipmentData& _data, bool _next);  // before and after one more step
  void InitializeRelicInformation(int32_t _relicId);
  void InitializeJewelInformation(int32_t _jewelId);
  void SetEmptyEquipmentIconSlot(EquipmentType _type);

  void SetActiveLock(bool _isShown) { m_lock->SetActive(_isShown); }
  void SetActiveSelected(bool _isShown);
  void SetActiveSlider(bool _isShown) { m_slider->SetActive(_isShown); }
  void SetEquipmentIcon(const std::string& _name);
  void SetGrade(GeneralGradeType _grade) { ShowGrade(_grade, *m_background, *m_frame, *m_gradeIcon, &ExtensionAtlas::SetGradeFrame); }
  void SetSubGradeText(int32_t _subGrade);
  void SetLevelText(int32_t _level);
  void SetGradeStar(int32_t _amount);
  void SetSlider(int32_t _amount, int32_t _needed);

 private:
  void ShowRow(const TableData_Equipmentbasic& _row);

  FIELDS(EquipmentSlotBase, GradeSlot, (Opt<AtlasImage>, m_emptySlot) (Opt<AtlasImage>, m_selected) (Opt<AtlasImage>, m_backgroundSelected) (Opt<AtlasImage>, m_equipIcon)
    (Opt<AtlasImage>, m_levelParent) (Opt<LocalizeString>, m_levelText) (Opt<AtlasImage>, m_subGradeParent) (Opt<LocalizeString>, m_subGradeText)
    (List<Ref<AtlasImage>>, m_arrGrade) (Opt<AtlasImage>, m_gradeIcon) (Opt<AtlasImage>, m_frame) (Opt<AtlasImage>, m_background) (Opt<AtlasImage>, m_lock)
    (Opt<Gauge>, m_slider) (Opt<LocalizeString>, m_sliderAmountText));
};
