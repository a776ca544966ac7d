#pragma once
#include "base/action.hpp"
#include "growth/skill_data_manager.hpp"
#include "ui/common/skill_slot_base.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"
#include "ui/progress/red_dot.hpp"

constexpr int32_t GuidedSkill = 11;  // the first one that the guide has the player use and awaken

// A skill in a list, with the copies held for its next awakening. What is new keeps its mark until the player has seen it.
class SkillInventorySlot : public Component {
 public:
  struct State {
    bool isSelected, isEquipped;
    bool isChoice = false;  // the guide may point at it: it has no place yet, and no other one is chosen
  };
  void Initialize(int32_t _id, bool _showsBadge, State _state, Action<int32_t> _onClick);
  void ReadNewMark();

  static std::vector<int32_t> SkillsOf(StyleType _style);  // in the order of lists: what the player has, then by grade

 private:
  void OnEnabled() override;
  void OnDisabled() override { ReadNewMark(); }
  void OnChange(int32_t _id);
  void Show();
  void OnClick();

  int32_t m_id = 0;
  Action<int32_t> m_onClick;

  FIELDS(SkillInventorySlot, Component, (Ref<SkillSlotBase>, m_slotBase) (Ref<AtlasImage>, m_equipped) (Ref<AtlasImage>, m_newMark)
    (Ref<RedDotOf<SkillUserData>>, m_reddot) (Ref<QuestGuidePointerEvent>, m_guideEvent));
  METHODS((OnClick));
};
