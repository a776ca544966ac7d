#pragma once
#include "modes/boss_dungeon.hpp"

// The climb of a season. Fast victories open further floors; buffs bought on the way help until the season ends. What the player
// has reached comes from the server whenever the screen opens. Number is the highest open floor.
class SeasonDungeonManager : public SingletonGame<SeasonDungeonManager, BossDungeon> {
 public:
  ContentsType Type() const override { return ContentsType::SeasonDungeon; }
  void Sweep(int32_t _floor, int32_t _count) override { SweepFloor(SeasonDungeon_Sweep, _floor, _count); }

  int32_t ClearNumber() const override { return m_record.clearstageid; }
  int32_t NextFloor() const override { return m_number; }
  int32_t GetBuffLevel() const { return m_record.bufflevel; }
  int64_t GetAccrueCost() const { return m_record.accruecost; }
  int32_t GetSeasonBuffLevel(int32_t _buff) const;           // 0: not owned
  const List<int32_t>& GetOffer() const { return m_offer; }  // buffs to buy now, -1 for an empty place
  DateTime EndTime() const { return m_period.endtime; }

  // The answer is whether the season is open; none comes when the server cannot be reached.
  void Send_SeasonDungeon_Enter(Action<bool> _callback);
  // A refusal means that what the player saw is out of date: ask again.
  void Send_SeasonDungeon_LevelUp(int32_t _buff, Action<bool> _callback);
  void Send_SeasonDungeon_Reroll(Action<bool> _callback);

 private:
  void SetSeason(const SSeasonDungeon& _record);
  Rules GetRules() const override;
  int32_t NextNumber() const override { return m_number; }
  void ShowMissionClearPopup(const MissionResult& _result) override;
  void SendBegin() override { BeginFloor(SeasonDungeon_Begin); }
  void SendFinish() override;
  bool IsBossBeaten() const override { return BattleManager::Instance().spawn.IsSpawnMonsterAllDead(); }  // the last blow counts

  SSeasonDungeon m_record;
  SGMSeasonDungeon m_period;
  std::map<int32_t, int32_t> m_buffLevels;
  List<int32_t> m_offer;
};
