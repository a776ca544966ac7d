#pragma once
#include "modes/timed_mode.hpp"

class UnitBase_BossMonster;

// The boss of the week never falls: whoever stands until the time is up opens the next level, and all damage is score. The best
// score counts for the board, also that of a party that fell.
class BossBattleManager : public SingletonGame<BossBattleManager, TimedMode> {
 public:
  ContentsType Type() const override { return ContentsType::BossBattle; }
  void SetDungeon(const SBossBattle& _record);
  void Send_BossBattle_Enter(Action<> _callback);  // asks for what the player has reached; no answer when it fails
  bool CanEnter() const override;
  void OnEscape() override;

  int32_t Rank() const { return m_record.rankposition; }
  BigInteger BossHighScore() const { return m_record.bosshighscore.ToBigInteger(); }
  DateTime BossEndTime() const { return m_record.endtime; }  // of the week; the hour after it places are counted

  BigInteger Score() const;            // of this fight
  BigInteger ScoreOfALap() const;      // what the gauge shows at once
  UnitBase_BossMonster* Boss() const;  // null until he comes

 private:
  Rules GetRules() const override;
  bool IsClear() const override { return CurrLimitTime() <= 0; }
  void SendBegin() override;
  void SendFinish() override;
  void ShowResult(const Outcome& _outcome) override;

  SBossBattle m_record;
  BigInteger m_scoreBefore;
};
