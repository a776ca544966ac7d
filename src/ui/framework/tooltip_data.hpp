#pragma once
#include "engine/scene/component.hpp"

// What an icon says about itself when it is pressed. Its layout or its screen fills in the keys of the texts.
class TooltipDataBase : public Component {
 public:
  using Arguments = std::vector<std::string>;
  const std::string& GetTitle() const { return kTitle; }
  const std::string& GetDescription() const { return kDesc; }
  Arguments titleParamList, descParamList;

  virtual const char* GetView() const = 0;  // the layout that shows it

  FIELDS(TooltipDataBase, Component, (std::string, kTitle) (std::string, kDesc));
};

class TooltipData_Description : public TooltipDataBase {
 public:
  void SetData(const std::string& _description) { kDesc = _description; }
  const char* GetView() const override { return "TooltipUI_Description"; }

  FIELDS(TooltipData_Description, TooltipDataBase);
};

class TooltipData_TitleDescription : public TooltipDataBase {
 public:
  void SetData(const std::string& _title, const std::string& _description) {
    kTitle = _title;
    kDesc = _description;
  }
  const char* GetView() const override { return "TooltipUI_TitleDescription"; }

  FIELDS(TooltipData_TitleDescription, TooltipDataBase);
};
