#pragma once
#include "base/action.hpp"
#include "ui/common/equipment_slot_base.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"
#include "ui/progress/red_dot.hpp"

// One item in the list of all there are. What is new keeps its mark until the player has seen it.
class EquipmentInventorySlot : public Component {
 public:
  void Initialize(int32_t _id, bool _isSelected, Action<int32_t> _onClick);

 private:
  void OnEnabled() override;
  void OnDisabled() override { ReadNewMark(); }
  void OnChange(int32_t _id);
  void Show();
  void ReadNewMark();
  void ShowNewMark(bool _isShown);
  void OnClick();

  int32_t m_id = 0;
  bool m_isSelected = false;
  Action<int32_t> m_onClick;

  FIELDS(EquipmentInventorySlot, Component, (Ref<EquipmentSlotBase>, m_slotBase) (Ref<AtlasImage>, m_equipped) (Ref<AtlasImage>, m_new)
    (Ref<RedDotOf<EquipmentData>>, m_reddot) (Opt<QuestGuidePointerEvent>, m_guideEvent));
  METHODS((OnClick));
};
