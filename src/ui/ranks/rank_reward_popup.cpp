#include "ui/ranks/rank_reward_popup.hpp"

#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"
#include "growth/helper_rewards.hpp"
#include "ui/common/rank_tier.hpp"

REGISTER(Component, RankRewardTabButtonBase);
REGISTER(Component, RankRewardTabButtonMenuBase);
REGISTER_ITEM(RankRewardListEntity);
REGISTER(Component, RankRewardPopup);

using namespace TableManager;

void RankRewardListEntity::ShowTier(RankTierType _tier, int32_t _step) {
  m_gradeParent->SetActive(true);
  m_rankParent->SetActive(false);
  const auto row = Rank::GetRankTier(_tier, _step);
  if (!row) return;
  m_tierIcon->SetAtlas(AtlasType::UIICON, row->SmallIcon);
  m_tierName->SetCustomText(NameOfTier(*row));
}

void RankRewardListEntity::Initialize(const TableData_Bossbattlegrade& _grade) {
  ShowTier(_grade.MainRanking, _grade.SbuRanking);
  m_condition->SetLocaleKey("rank_s_BossBattle", {BigintegerManager::BigIntegerToStringSuffix(_grade.PointCondition)});
  SettingRewards(_grade.DailyReward);
}

void RankRewardListEntity::Initialize(const TableData_Pvpgrade& _grade) {
  ShowTier(_grade.MainRanking, _grade.SbuRanking);
  const std::string points = GroupedText(_grade.PointCondition), place = std::to_string(_grade.RankingCondition);
  if (_grade.RankingCondition > 0 && _grade.PointCondition > 0) m_condition->SetLocaleKey("ui_pvp_s_reward_condition", {points, place});
  else m_condition->SetLocaleKey("ui_pvp_s_reward_condition2", {points});
  SettingRewards(_grade.ResetRewardID);
}

void RankRewardListEntity::Initialize(const TableData_Bossbattlerank& _rank) {
  constexpr int32_t open = std::numeric_limits<int32_t>::max();
  m_gradeParent->SetActive(false);
  m_rankParent->SetActive(true);
  const std::string from = std::to_string(_rank.RankBaseValueMin), to = std::to_string(_rank.RankBaseValueMax);
  if (_rank.RankingCondition == RankingConditionType::AbsoluteValue) m_rank->SetLocaleKey("ui_ranking_w_top", {from});
  else if (_rank.RankBaseValueMax == open) m_rank->SetLocaleKey("ui_ranking_w_top_greater", {from});
  else m_rank->SetLocaleKey("ui_ranking_w_top", {from + "~" + to});
  SettingRewards(_rank.ResetRewardID);
}

void RankRewardListEntity::SettingRewards(const List<int32_t>& _rewardIds) {
  const TableDataCustom_RewardBundle* bundle = _rewardIds.empty() ? nullptr : RewardList::GetRewardData(_rewardIds[0]);
  const std::vector<WealthValue> rewards = bundle ? Helper_Rewards::ConvertWealthValue(*bundle) : std::vector<WealthValue>();
  for (size_t i = 0; i < m_rewardSlotList.size(); i++) {
    m_rewardSlotList[i]->GetNode().SetActive(i < rewards.size());
    if (i < rewards.size()) m_rewardSlotList[i]->Initialize(rewards[i]);
  }
}

void RankRewardPopup::OnEnter() {
  Listen(RankRewardTabButtonBase::OnClickEvent, &RankRewardPopup::Initialize);
  Listen(m_scrollContent->eventItemUpdate, &RankRewardPopup::OnItem);
}

void RankRewardPopup::Initialize(RankRewardTabType _tab) {
  m_tab = _tab;
  const bool isGrade = _tab == RankRewardTabType::Grade;
  m_noticeStr->SetLocaleKey(isGrade ? "ui_ranking_s_calculate_grade" : "ui_ranking_s_calculate_rank");
  m_scrollContent->TryListUpdate(static_cast<int32_t>(isGrade ? Rank::GetContentsGradeList(ContentsType::BossBattle).size()
                                                              : Rank::GetContentsRankList(ContentsType::BossBattle).size()));
  m_menuBase->InitializeTab(_tab);
}

void RankRewardPopup::OnItem(int32_t _index, RankRewardListEntity& _entity) {
  const size_t place = static_cast<size_t>(_index);
  if (m_tab == RankRewardTabType::Grade) _entity.Initialize(Rank::GetContentsGradeList(ContentsType::BossBattle)[place]);
  else _entity.Initialize(Rank::GetContentsRankList(ContentsType::BossBattle)[place]);
}
