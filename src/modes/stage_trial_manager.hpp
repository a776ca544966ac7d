#pragma once
#include "modes/timed_mode.hpp"

// The gate to the next stage. Its numbers are those of the stages; each kill pays at once, as on the walk.
class StageTrialManager : public SingletonGame<StageTrialManager, TimedMode> {
 public:
  ContentsType Type() const override { return ContentsType::Trial; }
  int32_t ClearNumber() const override { return StageNormalManager::Instance().Number(); }
  int32_t NextTrial() const { return StageNormalManager::Instance().Number() + 1; }

 private:
  Rules GetRules() const override;
  void SendBegin() override;
  void SendFinish() override;
  void SetGameInit() override;
  void OnEnd() override;
  void OnGivenUp() override;
  void ShowMissionClearPopup(const MissionResult& _result) override;
  Outcome Take(const ResTrialFinish& _reply);
  void HandlerMonsterUnitDeath(UnitBase* _unit);
  std::vector<WealthValue> PayKill();

  int32_t m_paidKills = 0;
};
