#pragma once
#include "balance/index/ranks.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"

ENUM(RankRewardTabType, (Grade, 0) (Rank));
TABS(RankRewardTabButtonBase, RankRewardTabButtonMenuBase, RankRewardTabType);

// What a tier or a place brings.
class RankRewardListEntity : public Component {
 public:
  void Initialize(const TableData_Bossbattlegrade& _grade);
  void Initialize(const TableData_Bossbattlerank& _rank);
  void Initialize(const TableData_Pvpgrade& _grade);

 private:
  void ShowTier(RankTierType _tier, int32_t _step);
  void SettingRewards(const List<int32_t>& _rewardIds);  // the first one tells enough

  FIELDS(RankRewardListEntity, Component, (Ref<Node>, m_gradeParent) (Ref<AtlasImage>, m_tierIcon) (Ref<LocalizeString>, m_tierName)
    (Ref<LocalizeString>, m_condition) (Ref<Node>, m_rankParent) (Ref<LocalizeString>, m_rank) (List<Ref<ItemRewardSlot>>, m_rewardSlotList));
};

// The rewards of the world boss: each day for the tier, and at the end of the week for the place.
class RankRewardPopup : public GuiBase {
 public:
  void Initialize(RankRewardTabType _tab);

 private:
  void OnEnter() override;
  void OnItem(int32_t _index, RankRewardListEntity& _entity);

  RankRewardTabType m_tab = RankRewardTabType::Grade;

  FIELDS(RankRewardPopup, GuiBase, (Ref<RankRewardTabButtonMenuBase>, m_menuBase) (Ref<ScrollContentOf<RankRewardListEntity>>, m_scrollContent)
    (Ref<LocalizeString>, m_noticeStr));
};
