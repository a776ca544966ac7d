#include "net/gen_sync_data_manager.hpp"

#include <limits>

void GenSyncDataManager::AddKillCount(int32_t _count) {
  int32_t& count = m_syncData.killcount;
  count = _count > std::numeric_limits<int32_t>::max() - count ? std::numeric_limits<int32_t>::max() : count + _count;
}
