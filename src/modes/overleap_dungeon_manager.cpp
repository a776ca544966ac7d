#include "modes/boss_dungeon.hpp"
#include "net/services/analytics_log_manager.hpp"

// Here the fragments are found that lift stats beyond their limits.
class OverleapDungeonManager : public SingletonGame<OverleapDungeonManager, BossDungeon> {
  ContentsType Type() const override { return ContentsType::OverleapDungeon; }
  void SendBegin() override { BeginFloor(OverleapDungeon_Begin); }
  void SendFinish() override {
    FinishFloor(OverleapDungeon_Finish, &ResOverleapDungeonFinish::overleapdungeon);
    AnalyticsLogManager::Instance().F_D_OverleapDungeon(m_currNumber, HasWon());
  }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(OverleapDungeon_Sweep, _floor, _count); }
};
MODE(OverleapDungeon, OverleapDungeonManager);
