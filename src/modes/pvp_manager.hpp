#pragma once
#include "modes/timed_mode.hpp"

// A duel. Nobody can fall; who has dealt more damage when the time is up has won, or who holds nine times the other's for ten
// seconds. A fast one is over in a moment, behind a curtain, and ends as the slow one would.
class PVPManager : public SingletonGame<PVPManager, TimedMode> {
 public:
  static constexpr float CountDownTime = 10;
  static constexpr float ExtraTime = 30;  // for a duel without a difference

  ContentsType Type() const override { return ContentsType::PlayerVsPlayer; }
  void SetVSPlayer(const std::string& _name, const SVerifyPlayer& _player);
  void SetGame_Duel(bool _isFast);
  void SetGame_Again() { SetGame_Duel(m_isFast); }  // the same way as the last one
  void SetGame_NextPVP(bool _isFast);               // against anybody
  void MoveNormalStage() override;
  void OnEscape() override {}  // it has cost its ticket

  const std::string& VSNickName() const { return m_opponentName; }
  const BigInteger& Damage(TeamForce _team) const { return _team == TeamForce::Force1 ? m_damage : m_opponentDamage; }
  TeamForce Leader() const { return m_leader; }  // of whom the countdown runs; None: nobody is that far ahead
  float CurrCountDownTime() const { return m_countDownTime; }

 private:
  Rules GetRules() const override;
  void SendBegin() override;
  void SendFinish() override;
  void OnRefused() override;
  void SetGameInit() override;
  void SetUpBattle(const SVerifyPlayer& _player) override;
  void HandleOnStartBattle() { m_isGameStart = true; }
  void OnStep(float _seconds) override;
  void OnEnd() override;
  bool HasWonRace(TeamForce _team) const;
  bool IsClear() const override { return HasWonRace(TeamForce::Force1); }
  bool IsGameOver() const override { return HasWonRace(TeamForce::Force2) || m_currLimitTime < -ExtraTime; }
  void ShowResult(const Outcome& _outcome) override;

  std::string m_opponentName;
  SVerifyPlayer m_opponent;
  BigInteger m_damage, m_opponentDamage;
  TeamForce m_leader = TeamForce::None;
  float m_countDownTime = 0;
  bool m_isFast = false;
  DuelResult m_result;
};
