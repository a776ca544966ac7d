#pragma once
#include "balance/wealth_value.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"

// A currency, ticket, box, relic, gift, companion or skin as an icon with the look of its grade.
class ItemSlotBase : public Component {
 public:
  void Initialize(const WealthValue& _value);  // empty for what no table has
  void SetGrade(GeneralGradeType _grade);
  void Release();

 private:
  FIELDS(ItemSlotBase, Component, (Opt<AtlasImage>, m_itemIcon) (Opt<AtlasImage>, m_gradeIcon) (Opt<AtlasImage>, m_frame) (Opt<AtlasImage>, m_background)
    (std::string, m_urMaterial) (std::string, m_uurMaterial) (std::string, m_lrMaterial));
};
