#pragma once
#include "engine/ui/extension_button.hpp"
#include "modes/dungeon.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// Clears a floor at once, as often as the player likes and has tickets.
class SweepPopup : public GuiBase {
 public:
  void Initialize(Dungeon& _dungeon, int32_t _floor);

 private:
  void SetCount(int32_t _count);
  void Choose(int32_t _count);
  void OnClick_Plus() { Choose(m_sweepCount + 1); }
  void OnClick_Minus() { Choose(m_sweepCount - 1); }
  void OnClick_Max() { Choose(m_ticketCount); }
  void OnClick_Min() { Choose(1); }
  void OnClick_Sweep();

  Ref<Dungeon> m_dungeon;
  int32_t m_stageNumber = 0, m_ticketCount = 0, m_sweepCount = 1;

  FIELDS(SweepPopup, GuiBase, (Ref<ItemRewardSlot>, m_sweepSlot) (Ref<LocalizeString>, m_sweepCountString) (Ref<ExtensionButton>, m_sweepButton)
    (Ref<LocalizeString>, m_sweepText));
  METHODS((OnClick_Plus) (OnClick_Minus) (OnClick_Max) (OnClick_Min) (OnClick_Sweep));
};
