#pragma once
#include "engine/ui/skeleton_graphic.hpp"
#include "meta/purchase_event_manager.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// A present for buyers: taken, waiting to be taken, or still closed. One of each kind has a layout of its own.
class PurchaseEventRewardSlot : public Component {
 public:
  void Initialize(const TableData_Purchaseeventdetail& _row, const PurchaseTrack& _track);

 private:
  FIELDS(PurchaseEventRewardSlot, Component, (Ref<Element>, m_CanvasGroup) (Ref<RewardSlotBase>, m_slotBase) (Opt<LocalizeString>, m_TitleText)
    (Opt<LocalizeString>, m_BottomText) (Opt<Node>, m_BackgroundNormal) (Opt<Node>, m_BackgroundLast) (Ref<Node>, m_Outline) (Ref<Node>, m_Dim)
    (Ref<Node>, m_Check) (Ref<Node>, m_RedDot) (Ref<Node>, m_Button));
};

// A row of presents, all of which are claimed at once.
class PurchaseEventPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 protected:
  virtual PurchaseEventManager::EventType Type() const = 0;

 private:
  void OnEnter() override;
  void Initialize();
  void OnClickGoToShop();
  void OnClickTakeRewards() { PurchaseEventManager::Instance().TakeRewards(Type()); }

  FIELDS(PurchaseEventPopup, GuiBase, (Ref<AtlasImage>, m_BackgroundImage) (Ref<LocalizeString>, m_TitleText) (Ref<LocalizeString>, m_DescText)
    (Opt<LocalizeString>, m_AccumulateCountText) (Ref<Node>, m_GoToShopButton) (List<Ref<PurchaseEventRewardSlot>>, m_RewardSlotList));
  METHODS((OnClickGoToShop) (OnClickTakeRewards));
};

// The way there from the main screen; it stays until everything has been taken.
class PurchaseEventButton : public Component {
 public:
  void Initialize();
  void OnClick();

 private:
  std::optional<PurchaseTrack> Track() const;

  FIELDS(PurchaseEventButton, Component, (int32_t, m_Index) (Ref<SkeletonGraphic>, m_IconAnimation) (Ref<LocalizeString>, m_IconText));
  METHODS((OnClick));
};
