#pragma once
#include "core/singleton_data.hpp"
#include "net/protocol/mode_states.hpp"

// The seed from which kills are drawn and how many there have been. Every request reports the count, and the server then pays
// the same rewards.
class GenSyncDataManager : public SingletonData<GenSyncDataManager> {
 public:
  int32_t KillCount() const { return m_syncData.killcount; }
  int32_t BaseSeed() const { return m_syncData.baseseed; }
  void ImportSyncData(const SGenArgs& _args) { m_syncData = _args; }
  void AddKillCount(int32_t _count);  // stops at the highest number

 private:
  SGenArgs m_syncData;
};
