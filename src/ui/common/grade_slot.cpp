#include "ui/common/grade_slot.hpp"

void GradeSlot::ShowGrade(GeneralGradeType _grade, AtlasImage& _background, AtlasImage& _frame, AtlasImage& _icon,
                          SetFrame _setFrame) const {
  const bool isHighest = _grade == GeneralGradeType::LR || _grade == GeneralGradeType::LLR;
  const std::string material = isHighest                         ? m_lrMaterial
                               : _grade == GeneralGradeType::UR  ? m_urMaterial
                               : _grade == GeneralGradeType::UUR ? m_uurMaterial
                                                                 : std::string();
  _setFrame(_frame, _grade);
  _frame.SetMaterial(material);
  _icon.SetActive(true);
  ExtensionAtlas::SetGradeIcon(_icon, _grade, true, false);
  _icon.SetMaterial(material);
  ExtensionAtlas::SetGradeBackground(_background, _grade);
  _background.SetMaterial(isHighest ? m_lrMaterial : "");
}
