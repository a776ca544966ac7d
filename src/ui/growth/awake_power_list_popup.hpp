#pragma once
#include "engine/ui/template.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/growth/awaken_power_entity.hpp"

// All options of one grade, and how often that grade is drawn.
class AwakePowerListEntity : public Component {
 public:
  void Initialize();

 private:
  std::vector<Ref<AwakenPowerEntity>> m_awakenEntityList;

  FIELDS(AwakePowerListEntity, Component, (GeneralGradeType, m_gradeType, GeneralGradeType::N) (Ref<Element>, m_parent) (Ref<Element>, m_entityParent)
    (Ref<Template>, m_awakePowerEntity) (Ref<LocalizeString>, m_percent) (Ref<AtlasImage>, m_gradeIcon));
};

// Every option that a roll of awaken power can bring.
class AwakePowerListPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;

  FIELDS(AwakePowerListPopup, GuiBase, (List<Ref<AwakePowerListEntity>>, m_listEntity));
};
