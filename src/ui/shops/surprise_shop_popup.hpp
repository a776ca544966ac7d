#pragma once
#include "base/action.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "net/protocol/meta_states.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// A present that waits for a while; once taken it may bring a parcel a day.
class SurpriseShopTabEntity : public Component {
 public:
  static inline Event<> OnTimeOverEvent;

  void Initialize(const SSurpriseShopItem& _item, Action<int32_t> _clickAction);
  void OnClick();

 private:
  void OnFrame() override;

  bool m_isBuy = true;  // there is nothing more to take
  bool m_hasTime = false;
  SSurpriseShopItem m_item;
  Action<int32_t> m_clickAction;

  FIELDS(SurpriseShopTabEntity, Component, (Ref<AtlasImage>, m_productImage) (Ref<Node>, m_timeObject) (Ref<LocalizeString>, m_timeText) (Ref<Node>, m_mileageObject)
    (Ref<LocalizeString>, m_mileageText) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_desc) (Ref<Node>, m_rewardParent) (Ref<LocalizeString>, m_priceText));
  METHODS((OnClick));
};

// Presents for those who came far. It always shows what the server has just now, and closes when nothing is left.
class SurpriseShopPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnEnter() override;
  void Initialize();
  void OnBought();
  void ShowOffers();
  void FitWindow();
  void OnItem(int32_t _index, SurpriseShopTabEntity& _item);
  void Surprise_Buy(int32_t _id);

  std::vector<SSurpriseShopItem> m_offers;

  FIELDS(SurpriseShopPopup, GuiBase, (Ref<Element>, m_window) (Ref<SkeletonGraphic>, m_titleAnimation) (Ref<ScrollContentOf<SurpriseShopTabEntity>>, m_scrollContent));
};
