#include "modes/pvp_manager.hpp"

#include "balance/index/wealth.hpp"
#include "core/progress.hpp"
#include "core/screens.hpp"
#include "core/time_manager.hpp"
#include "growth/currency_data_manager.hpp"
#include "growth/growth_in_battle.hpp"
#include "growth/helper_rewards.hpp"
#include "modes/pvp_data_manager.hpp"

MODE(PlayerVsPlayer, PVPManager);

namespace {
constexpr const char* Curtain = "PVPBlindPopup";
constexpr int32_t FarAhead = 9;  // times the other's damage
}

TimedMode::Rules PVPManager::GetRules() const {
  return {.ticket = AdmissionTicketType::PlayerVsPlayerAdmissionTicket,
          .back = LinkType::None,
          .next = {},
          .toStage = {},
          .retry = {},
          .giveUp = {}};
}

void PVPManager::SetVSPlayer(const std::string& _name, const SVerifyPlayer& _player) {
  m_opponentName = _name;
  m_opponent = _player;
  m_opponent.team = 2;
}

void PVPManager::SetGame_Duel(bool _isFast) {
  if (IsTooEarly({this, [this, _isFast] { SetGame_Duel(_isFast); }})) return;
  m_isFast = _isFast;
  if (_isFast) Screens::Get().Open(Curtain, GuiLayer::Layer2);
  SetGame(0);
  if (!IsEntering()) Screens::Get().Close(Curtain);
}

void PVPManager::SetGame_NextPVP(bool _isFast) {
  PVPDataManager::Instance().Send_Choice({this, [this, _isFast](const ResPlayervsplayerChoice& _reply) {
                                            SetVSPlayer(_reply.vsnickname, _reply.vsplayer);
                                            SetGame_Duel(_isFast);
                                          }});
}

void PVPManager::SendBegin() { Begin(PVP_Begin, ReqPlayervsplayerBegin()); }
void PVPManager::OnRefused() {
  Screens::Get().Close(Curtain);
  TimedMode::OnRefused();
}
void PVPManager::MoveNormalStage() {
  Screens::Get().Close(Curtain);
  TimedMode::MoveNormalStage();
}

// The server has taken the ticket already. For nothing the player fights his own mirror image.
void PVPManager::SetGameInit() {
  m_damage = m_opponentDamage = 0;
  m_leader = TeamForce::None;
  if (m_isCustomGame) SetVSPlayer({}, GrowthInBattle::Instance().Player());
  TimedMode::SetGameInit();
  if (m_isCustomGame) return;
  const AdmissionTicketType ticket = GetRules().ticket;
  CurrencyDataManager::Instance().AddAdmissionTicket(ticket, -TableManager::Wealth::GetAdmissionTicketCount(ticket));
}

void PVPManager::SetUpBattle(const SVerifyPlayer& _player) {
  BattleManager& battle = BattleManager::Instance();
  m_isGameStart = false;  // until both have bowed
  battle.OnStartBattle.Add(this, &PVPManager::HandleOnStartBattle);
  battle.SetBattleForPVP(_player, m_opponent, m_isFast);
}

void PVPManager::OnStep(float _seconds) {
  const BattleStatistics& statistics = BattleManager::Instance().statistics;
  m_damage = statistics.GetTotalDamaged(TeamForce::Force2);
  m_opponentDamage = statistics.GetTotalDamaged(TeamForce::Force1);
  const TeamForce leader = m_damage > m_opponentDamage * FarAhead   ? TeamForce::Force1
                           : m_opponentDamage > m_damage * FarAhead ? TeamForce::Force2
                                                                    : TeamForce::None;
  if (std::exchange(m_leader, leader) != leader) m_countDownTime = CountDownTime;
  m_countDownTime -= _seconds;
}

bool PVPManager::HasWonRace(TeamForce _team) const {
  const TeamForce other = _team == TeamForce::Force1 ? TeamForce::Force2 : TeamForce::Force1;
  return (m_currLimitTime < 0 && Damage(_team) > Damage(other)) || (m_leader == _team && m_countDownTime < 0);
}

void PVPManager::OnEnd() { BattleManager::Instance().OnStartBattle.Remove(this, &PVPManager::HandleOnStartBattle); }

void PVPManager::SendFinish() {
  BattleManager::Instance().IsFastPVP = false;
  TimeManager::Instance().SetTimePauseAll(true);  // also for who has lost: neither of them fell
  Finish(PVP_Finish, ReqPlayervsplayerFinish(), [this](const ResPlayervsplayerFinish& _reply) {
    CurrencyDataManager::Instance().SetAdmissionTicket(_reply.tickettype, _reply.ticketcount);
    Helper_Rewards::ImportReward(_reply.gain);
    const SPlayervsplayer before = PVPDataManager::Instance().GetLastSPlayervsPlayer();
    PVPDataManager::Instance().SetLastSPlayervsPlayer(_reply.playervsplayer);
    m_result = {.isWon = HasWon(),
                .rewards = {_reply.gain.commons.begin(), _reply.gain.commons.end()},
                .points = _reply.playervsplayer.rankpoint.ToBigInteger().ToInt32(),
                .pointsBefore = before.rankpoint.ToBigInteger().ToInt32(),
                .place = _reply.playervsplayer.rankposition,
                .placeBefore = before.rankposition,
                .onLeave = {this, [this] { MoveNormalStage(); }}};
    return Outcome();
  });
}

void PVPManager::ShowResult(const Outcome&) {
  Screens::Get().Close(Curtain);
  if (HasWon()) Progress::Get().Count(ConditionType::DungeonClear, 1, {ToText(Type())});
  BattleBoxes::Get().ShowPVPResultPopup(m_result);
}
