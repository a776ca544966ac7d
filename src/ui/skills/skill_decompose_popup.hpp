#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/slider.hpp"
#include "ui/framework/gui_base.hpp"

class SkillDecomposeRewardEntity : public Component {
  FIELDS(SkillDecomposeRewardEntity, Component, (Ref<AtlasImage>, m_rewardIcon) (Ref<LocalizeString>, m_rewardAmount));
  friend class SkillDecomposePopup;
};

// Takes spare copies of a fully awakened skill apart.
class SkillDecomposePopup : public GuiBase {
 public:
  void Initialize(int32_t _skillID);

 private:
  void OnEnter() override;
  void OnSlider(float _share);
  void OnClick_Amount(int32_t _step);
  void OnClick_Decompose();
  void OnClick_Cancel() { OnExit(); }
  void SetAmount(int32_t _amount);
  void ShowAmount();

  int32_t m_skillID = 0, m_amount = 0;

  FIELDS(SkillDecomposePopup, GuiBase, (Ref<Slider>, m_slider) (Ref<LocalizeString>, m_totalAmount) (Ref<SkillDecomposeRewardEntity>, m_rewardEnt));
  METHODS((OnClick_Amount) (OnClick_Decompose) (OnClick_Cancel));
};
