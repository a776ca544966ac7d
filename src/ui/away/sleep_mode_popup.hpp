#pragma once
#include "engine/ui/localize_string.hpp"
#include "engine/ui/slider.hpp"
#include "ui/common/illust_select.hpp"
#include "ui/framework/gui_base.hpp"

// The quiet screen while nobody touches the game: the walk goes on below it, unseen and unheard.
class SleepModePopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;
  void OnExit() override;

 private:
  void OnEnter() override;
  void OnLeave() override;
  void OnFrame() override;
  void OnClick_SleepReward();
  void OnClick_ChangeIllust();
  void ShowIllust();

  Ref<Node> m_illust;
  std::string m_shownTime;

  FIELDS(SleepModePopup, GuiBase, (Ref<Node>, m_illustParent) (Ref<UIMainProfileIllustSelectParent>, m_illustSelectParent) (Ref<LocalizeString>, m_time)
    (Ref<LocalizeString>, m_currentStage) (Ref<Slider>, m_unlockSlider));
  METHODS((OnClick_SleepReward) (OnClick_ChangeIllust));
};
