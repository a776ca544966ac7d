#pragma once
#include "balance/wealth_value.hpp"
#include "ui/common/grade_slot.hpp"

// A currency, ticket, box, relic, gift, companion or skin as an icon with the look of its grade.
class ItemSlotBase : public GradeSlot {
 public:
  void Initialize(const WealthValue& _value);  // empty for what no table has
  void SetGrade(GeneralGradeType _grade) { ShowGrade(_grade, *m_background, *m_frame, *m_gradeIcon, &ExtensionAtlas::SetGradeFrame); }
  void Release();

 private:
  FIELDS(ItemSlotBase, GradeSlot, (Opt<AtlasImage>, m_itemIcon) (Opt<AtlasImage>, m_gradeIcon) (Opt<AtlasImage>, m_frame) (Opt<AtlasImage>, m_background));
};
