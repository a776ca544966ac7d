#pragma once
#include "engine/scene/opt.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/scroll_content.hpp"
#include "meta/game_pass_manager.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/shops/shop_keeper.hpp"

namespace GamePass {
enum class PurchaseType {
  None,
  PurchaseEnable,
  PurchaseDisable,       // reached, but the second rewards are not open yet
  PurchaseDisable_Lock,  // not reached
  Purchased
};
}

// One of the two rewards of a step.
class GamePassRewardSlot : public ItemRewardSlot {
 public:
  void SetPurchaseState(GamePass::PurchaseType _state);

 private:
  FIELDS(GamePassRewardSlot, ItemRewardSlot, (Ref<Node>, m_Lock) (Ref<Node>, m_Complete) (Ref<Node>, m_Button));
};

class GamePassMainEntity;

// A step of a pass.
class GamePassContentEntity : public Component {
 public:
  void Initialize(GamePassMainEntity& _page, int32_t _index);
  void OnClick(bool _isFree);

 private:
  void ShowRewards(const SPassScore& _step);

  Ref<GamePassMainEntity> m_ParentEntity;
  int32_t m_detailID = 0;
  GamePass::PurchaseType m_FreePurchaseType{}, m_PayPurchaseType{};

  FIELDS(GamePassContentEntity, Component, (Ref<Gauge>, m_Slider) (Ref<Node>, m_Stage_Lock) (Ref<LocalizeString>, m_Stage_LockText)
    (Ref<Node>, m_Stage_Unlock) (Ref<LocalizeString>, m_Stage_UnlockText) (Ref<GamePassRewardSlot>, m_FreeSlot) (Ref<GamePassRewardSlot>, m_PaySlot)
    (Ref<Node>, m_FreeDim) (Ref<Node>, m_PayDim) (Ref<Node>, m_AdIcon) (Ref<Node>, m_FreeRedDot) (Ref<Node>, m_PayRedDot));
  METHODS((OnClick));
};

// A pass: what counts, and the road of its rewards.
class GamePassMainEntity : public Component {
 public:
  static inline Event<> OnChangeEvent;  // rewards were taken
  void Initialize(int32_t _id);
  void Select();  // shows the step that was reached last

  int32_t ID() const { return m_ID; }
  bool IsAd() const;
  GamePass::PurchaseType StateOf(const SPassScore& _step, bool _isFree) const;
  float FillOf(int32_t _index) const;  // of a step's part of the road

  void GetAllPass_Free();
  void GetAllPass_Pay();
  void GetPassItem_AD(int32_t _detailID);

 private:
  void OnEnabled() override { Listen(m_ScrollContent->eventItemUpdate, &GamePassMainEntity::OnItem); }
  void OnFrame() override { UpdateDateTime(); }
  void OnItem(int32_t _index, GamePassContentEntity& _item) { _item.Initialize(*this, _index); }
  void UpdateDateTime();
  float WayToNext() const;

  int32_t m_ID = 0;
  int32_t m_CurrentScoreIndex = -1;
  float m_CurrentToNextScoreRatio = 0;
  bool m_IsTimeOver = false;

  FIELDS(GamePassMainEntity, Component, (Ref<AtlasImage>, m_Banner) (Ref<LocalizeString>, m_TitleText) (Ref<LocalizeString>, m_DescText)
    (Ref<LocalizeString>, m_ScoreText) (Ref<ShopAdDelLink>, m_AdDelLink) (Ref<Node>, m_DateTimeBox) (Ref<LocalizeString>, m_DateTimeText)
    (Ref<Node>, m_MileageBox) (Ref<LocalizeString>, m_mileageText) (Ref<Node>, m_AdIcon) (Ref<Node>, m_PayIcon) (Ref<Node>, m_PrePurchaseLock)
    (Ref<ScrollContentOf<GamePassContentEntity>>, m_ScrollContent) (Ref<Node>, m_TimeOverLock));
};
