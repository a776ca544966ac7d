#include "ui/away/release_reward_popup.hpp"

#include "base/numbers.hpp"
#include "engine/scene/world.hpp"

REGISTER(Component, ReleaseRewardPopup);

void ReleaseRewardPopup::OnEnter() { Listen(m_scrollContent->eventItemUpdate, &ReleaseRewardPopup::OnItem); }

void ReleaseRewardPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  Initialize(_subIndex.empty() ? RewardLogType::Stage : static_cast<RewardLogType>(_subIndex[0]));
}

void ReleaseRewardPopup::Initialize(RewardLogType _type) {
  m_logType = _type;
  const bool isSleep = _type == RewardLogType::Sleep;
  m_title->SetLocaleKey(isSleep ? "ui_rewardlog_w_sleep" : "ui_rewardlog_w");
  m_timeTitle->SetLocaleKey(isSleep ? "ui_rewardlog_w_sleep_time" : "ui_rewardlog_w_kill_time");
  Refresh();
}

void ReleaseRewardPopup::Refresh() {
  m_refreshAt = GetWorld().Time().realSeconds + 1;
  const RewardLogData& log = RewardLogDataManager::Instance().GetLogData(m_logType);
  m_time->SetCustomText(ClockText(log.GetTime(), true));
  m_kill->SetCustomText(GroupedText(log.killCount));
  const Vector2 place = m_scrollContent->GetScroll();  // what is found while somebody reads comes at the end
  m_scrollContent->TryListUpdate(static_cast<int32_t>(log.rewards.size()));
  m_scrollContent->ScrollTo(place);
}

void ReleaseRewardPopup::OnFrame() {
  if (GetWorld().Time().realSeconds >= m_refreshAt) Refresh();
}

void ReleaseRewardPopup::OnItem(int32_t _index, ItemRewardSlot& _item) {
  _item.Initialize(RewardLogDataManager::Instance().GetLogData(m_logType).rewards[static_cast<size_t>(_index)]);
}

void ReleaseRewardPopup::OnClick_Reset() {
  RewardLogDataManager::Instance().Clear(m_logType);
  Refresh();
}
