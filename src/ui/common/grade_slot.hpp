#pragma once
#include "engine/scene/opt.hpp"
#include "ui/common/table_slot.hpp"
#include "ui/framework/extension_atlas.hpp"

// A slot in the colors of a grade. The highest ones shimmer.
class GradeSlot : public TableSlot {
 protected:
  using SetFrame = void (*)(AtlasImage&, GeneralGradeType);
  void ShowGrade(GeneralGradeType _grade, AtlasImage& _background, AtlasImage& _frame, AtlasImage& _icon, SetFrame _setFrame) const;

  FIELDS(GradeSlot, TableSlot, (std::string, m_urMaterial) (std::string, m_uurMaterial) (std::string, m_lrMaterial));
};
