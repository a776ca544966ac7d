#include "modes/reward_log_data_manager.hpp"

#include "growth/helper_rewards.hpp"

void RewardLogDataManager::AddKill(const std::vector<WealthValue>& _rewards) {
  for (const RewardLogType type : {RewardLogType::Stage, RewardLogType::Sleep}) {
    RewardLogData& log = m_logs[type];
    log.killCount++;
    Helper_Rewards::MergeWealthValues(log.rewards, _rewards);
  }
}
