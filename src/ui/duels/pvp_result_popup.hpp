#pragma once
#include "engine/ui/animator.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/results/result_popup.hpp"

// A duel is over. One of the two ways on is taken by itself: to the next duel while the player wants that and can.
class PVPResultPopup : public FightEndPopup {
 public:
  void Initialize(const DuelResult& _result);
  void OnExit() override { OnClick(false); }

 private:
  void OnEnter() override {
    FightEndPopup::OnEnter();
    Listen(m_scrollContent->eventItemUpdate, &PVPResultPopup::OnReward);
  }
  void OnLateFrame() override;
  void OnReward(int32_t _index, ItemRewardSlot& _slot) { _slot.Initialize(m_result.rewards[static_cast<size_t>(_index)]); }
  void ShowChange(LocalizeString& _label, int32_t _change);
  void ShowButtons();
  Routine Celebrate();
  void OnClick(bool _isNext);

  DuelResult m_result;
  Ref<Node> m_illust;

  FIELDS(PVPResultPopup, FightEndPopup, (List<Color>, m_textColor) (Ref<ScrollContentOf<ItemRewardSlot>>, m_scrollContent) (Ref<Node>, m_illustParent)
    (Ref<Animator>, m_illustAnim) (Ref<ButtonTimer>, m_blueTimer) (Ref<ButtonTimer>, m_yellowTimer) (Ref<Node>, m_yellowButton)
    (Ref<Node>, m_yellowButton_Disable) (List<Ref<UIParticleController>>, m_particles) (Ref<Node>, m_winTitle) (Ref<Node>, m_loseTitle)
    (Ref<AtlasImage>, m_gradeIcon) (Ref<Node>, m_emptyGradeIcon) (Ref<LocalizeString>, m_pointText) (Ref<LocalizeString>, m_pointIncText)
    (Ref<LocalizeString>, m_rankText) (Ref<LocalizeString>, m_rankInc));
  METHODS((OnClick));
};
