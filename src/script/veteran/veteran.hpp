#pragma once
#include "script/veteran/arena.hpp"
#include "script/veteran/diary.hpp"
#include "script/veteran/spending.hpp"

// Plays as somebody does who knows the game and wastes nothing: takes what is to be had, spends it well, fights what he can win,
// and walks the road for the rest of his time. All fights and requests are real ones, but most of the road is paid as time away,
// since nobody would wait for it.
class Veteran : public Component {
 public:
  Routine PlayDay(double _seconds, SparkUse _sparks);

 private:
  Routine BeginDay();
  Routine EndDay();
  Routine CollectAndSpend();
  Routine FightTrials();
  Routine ChooseStage();
  Routine WalkOn();

  Routine PlayModes();
  Routine PlayDungeon(ContentsType _mode);
  Routine PlayGrowthDungeon();
  Routine PlaySeason();
  Routine PlayDuels();
  Routine PlayBoss();
  Routine Fight(ContentsType _mode, int32_t _number);
  Routine Sweep(ContentsType _mode, int32_t _floor);
  bool CanWin(ContentsType _mode) const;
  bool HasTickets(ContentsType _mode) const;

  Ref<Errands> m_errands;
  Ref<Arena> m_arena;
  Ref<Spending> m_spending;
  Ref<Diary> m_diary;

  double m_dayEnd = 0;  // seconds of play, as all times here
  double m_lastSeldom = 0, m_lastModes = 0;
  DateTime m_morning;
  double m_killsAMinute = 30;
  double m_unpaidMinutes = 0;                     // of the road, less than one
  double m_trialLostAt = 0, m_trialLostWith = 0;  // when, and with how much power
  double m_wentBackWith = 0;                      // on the road
  std::map<ContentsType, double> m_lostWith;
  bool m_isBossDone = false;

  FIELDS(Veteran, Component);
};
