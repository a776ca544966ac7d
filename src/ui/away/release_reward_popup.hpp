#pragma once
#include "engine/ui/scroll_content.hpp"
#include "modes/reward_log_data_manager.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// What the endless walk has yielded: since the game began, or since it fell asleep.
class ReleaseRewardPopup : public GuiBase {
 public:
  void Initialize(RewardLogType _type);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;  // the kind of log

 private:
  void OnEnter() override;
  void OnFrame() override;
  void OnItem(int32_t _index, ItemRewardSlot& _item);
  void OnClick_Reset();
  void Refresh();

  RewardLogType m_logType = RewardLogType::Stage;
  double m_refreshAt = 0;

  FIELDS(ReleaseRewardPopup, GuiBase, (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_timeTitle) (Ref<LocalizeString>, m_time)
    (Ref<LocalizeString>, m_kill) (Ref<ScrollContentOf<ItemRewardSlot>>, m_scrollContent));
  METHODS((OnClick_Reset));
};
