#pragma once
#include "modes/dungeon.hpp"

// One arena without floors. Each kill gives some time back, so that the run lasts as long as the party is fast enough; it is won
// when the time is up. The best run opens goals with a reward of their own.
class GrowDungeonManager : public SingletonGame<GrowDungeonManager, Dungeon> {
 public:
  ContentsType Type() const override { return ContentsType::GrowDungeon; }
  void SetDungeon(const SGrowDungeon& _record) { m_record = _record; }
  void SetAchievement(const List<SGrowDungeonAchievementReward>& _claimed) { m_claimed = _claimed; }
  int32_t KillCount() const { return m_record.killcount; }  // of the best run
  int32_t ClearAchievementCount() const { return m_record.maxstep; }
  int32_t ClearNumber() const override { return ClearAchievementCount(); }
  bool IsAlreadyTakeReward(int32_t _id) const;
  void Send_GrowDungeon_AchievementReward(int32_t _id, Action<> _callback);  // called whatever comes of it
  void Sweep(int32_t _floor, int32_t _count) override;

 private:
  Rules GetRules() const override;
  int32_t NextNumber() const override { return m_currNumber; }
  void SendBegin() override { Begin(GrowDungeon_Begin, ReqGrowDungeonBegin()); }
  void SendFinish() override;
  void SetGameInit() override;
  bool IsClear() const override { return CurrLimitTime() <= 0 || TimedMode::IsClear(); }
  void OnEnd() override;
  void HandlerMonsterUnitDeath(UnitBase* _unit);

  SGrowDungeon m_record;
  List<SGrowDungeonAchievementReward> m_claimed;
};
