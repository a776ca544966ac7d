#pragma once
#include "engine/ui/extension_button.hpp"
#include "ui/common/priced_button.hpp"
#include "ui/common/reward_slot.hpp"

// The present of one day.
class AttendanceRewardSlot : public ItemRewardSlot {
 public:
  enum class State { Locked, Ready, Taken };
  void Show(int32_t _id, int32_t _day, const WealthValue& _reward);
  virtual void SetState(State _state, bool _isLatest);  // the latest: it has just been taken
  void OnClick_GetRewards();

 private:
  int32_t m_ID = 0;

  FIELDS(AttendanceRewardSlot, ItemRewardSlot, (Ref<LocalizeString>, m_DayText) (Ref<Node>, m_Lock) (Ref<Node>, m_Complete) (Ref<Node>, m_IconOutline)
    (Ref<Node>, m_RibbonDisable) (Ref<Node>, m_GetRewardButton) (Ref<Node>, m_RedDot) (Ref<Node>, m_Effect));
  METHODS((OnClick_GetRewards));
};

// … of a calendar that is taken by itself.
class AttendanceRewardSlot_Fix : public AttendanceRewardSlot {
  void SetState(State _state, bool _isLatest) override;
  FIELDS(AttendanceRewardSlot_Fix, AttendanceRewardSlot);
};

// The days of a calendar.
class AttendanceMainEntity : public Component {
 public:
  static inline Event<> OnChangeEvent;  // rewards were taken, or days bought back
  virtual void Initialize(int32_t _id);
  void CheckAutoTake();

 protected:
  int32_t m_ID = 0;

  FIELDS(AttendanceMainEntity, Component, (List<Ref<AttendanceRewardSlot>>, m_RewardSlotList) (Opt<Node>, m_DateTimeParent)
    (Opt<LocalizeString>, m_DateTimeText));
};

// … of which missed ones can be bought back.
class AttendanceMainEntity_Fix : public AttendanceMainEntity {
  void Initialize(int32_t _id) override;
  void OnClick_UnlockOnce() { Unlock(1); }
  void OnClick_UnlockAll();
  bool CanPay(int32_t _count) const;  // else the player is told
  void Unlock(int32_t _count);

  int32_t m_missed = 0, m_price = 0;  // of a day

  FIELDS(AttendanceMainEntity_Fix, AttendanceMainEntity, (Ref<LocalizeString>, m_UnlockCountText) (Ref<LocalizeString>, m_UnlockOncePriceText)
    (Ref<LocalizeString>, m_UnlockAllPriceText) (List<Ref<PricedButton>>, m_unlockButtons));
  METHODS((OnClick_UnlockOnce) (OnClick_UnlockAll));
};
