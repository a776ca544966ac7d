#pragma once
#include "engine/ui/gauge.hpp"
#include "ui/common/equipment_slot_base.hpp"
#include "ui/progress/red_dot.hpp"

// The special effects of an item, one after the other; each is taken with copies of it.
class EquipmentSpecialParent : public Component {
 public:
  void Initialize(int32_t _equipID);

 private:
  void OnEnabled() override;
  void RefreshAll();
  void OnClickArrow(bool _isLeft);
  void OnClick_Pickup();

  int32_t m_id = 0, m_index = 1;

  FIELDS(EquipmentSpecialParent, Component, (Ref<LocalizeString>, m_context) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_amount) (Ref<Node>, m_leftArrow)
    (Ref<Node>, m_rightArrow) (Ref<Gauge>, m_slider) (Ref<Node>, m_enableBtn) (Ref<Node>, m_disableBtn) (Ref<Node>, m_conditionParent)
    (Ref<Node>, m_completeParent) (Ref<EquipmentSlotBase>, m_slotBase) (Ref<RedDotOf<EquipmentData>>, m_reddot));
  METHODS((OnClickArrow) (OnClick_Pickup));
};

// What an item gives for good once it has reached its last level.
class EquipmentMaxLevelParent : public Component {
 public:
  void Initialize(int32_t _equipID);

 private:
  void OnClick_Pickup();

  int32_t m_id = 0;

  FIELDS(EquipmentMaxLevelParent, Component, (Ref<LocalizeString>, m_context) (Ref<Node>, m_enableBtn) (Ref<Node>, m_disableBtn) (Ref<Node>, m_completeBtn)
    (Ref<RedDotOf<EquipmentData>>, m_reddot));
  METHODS((OnClick_Pickup));
};
