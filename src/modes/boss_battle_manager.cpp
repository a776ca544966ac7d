#include "modes/boss_battle_manager.hpp"

#include "balance/index/dungeons.hpp"
#include "base/biginteger_manager.hpp"
#include "battle/units/unit_base_boss_monster.hpp"
#include "core/helper_sound.hpp"
#include "core/progress.hpp"
#include "core/screens.hpp"
#include "core/time_manager.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/attribution_manager.hpp"

MODE(BossBattle, BossBattleManager);

TimedMode::Rules BossBattleManager::GetRules() const {
  return {.ticket = AdmissionTicketType::None,
          .back = LinkType::WorldBossPopup,
          .next = "ui_bossbattle_btn_retry",
          .toStage = "ui_bossbattle_btn_return",
          .retry = "ui_bossbattle_btn_retry",
          .giveUp = "ui_bossbattle_btn_return"};
}

void BossBattleManager::SetDungeon(const SBossBattle& _record) {
  m_record = _record;
  SetNumber(_record.clearstageid);
  m_currNumber = std::max(_record.curstageid, 1);
}

void BossBattleManager::Send_BossBattle_Enter(Action<> _callback) {
  const auto entered = [this, _callback](const ResBossBattleEnter& _reply) {
    SetDungeon(_reply.sbossbattle);
    _callback();
  };
  NetworkManager::Instance().Send(BossBattle_Enter, NetworkWait::Shown, ReqBossBattleEnter(), {this, entered});
}

bool BossBattleManager::CanEnter() const {
  if (!TimeManager::Instance().IsCalculateTime(BossEndTime())) return TimedMode::CanEnter();
  Screens::Get().Toast("ui_ranking_s_warning_calculate", 2);
  return false;
}

void BossBattleManager::SendBegin() {
  ReqBossBattleBegin request;
  request.stageid = m_currNumber;
  Begin(BossBattle_Begin, request);
  AttributionManager::Instance().JoinWorldBossDifficult10(m_currNumber);
}

BigInteger BossBattleManager::Score() const {
  const auto row = TableManager::BossBattle::FindBossBattleWithID(m_currNumber);
  const BigInteger& damage = BattleManager::Instance().statistics.GetTotalDamage(TeamForce::Force1);
  return BigintegerManager::BigIntegerFloatMultiply(damage, row ? row->PointRatio : 1);
}

BigInteger BossBattleManager::ScoreOfALap() const {
  UnitBase_BossMonster* boss = Boss();
  return boss ? BigintegerManager::BigIntegerFloatMultiply(boss->HP_Max(), Setting("BossHealthPointGaugeValue")) : 0;
}

UnitBase_BossMonster* BossBattleManager::Boss() const {
  for (UnitBase* unit : BattleManager::Instance().field.GetUnitListWithTeamForce(TeamForce::Force2))
    if (auto* boss = dynamic_cast<UnitBase_BossMonster*>(unit)) return boss;
  return nullptr;
}

void BossBattleManager::SendFinish() {
  TimeManager::Instance().SetTimePauseAll(true);  // companions of a fallen hero would go on striking
  m_scoreBefore = BossHighScore();
  ReqBossBattleFinish request;
  request.score = SChunkBigint(Score());
  Finish(BossBattle_Finish, request, [this](const ResBossBattleFinish& _reply) {
    const int32_t played = m_currNumber;
    SetDungeon(_reply.sbossbattle);
    m_currNumber = played;
    return Outcome();
  });
  if (HasWon()) AnalyticsLogManager::Instance().F_D_BossBattle(m_currNumber);
}

void BossBattleManager::ShowResult(const Outcome&) {
  Progress::Get().Count(ConditionType::DungeonClear, 1, {ToText(Type())});  // also for those who fell
  const Rules rules = GetRules();
  const auto again = [this] {
    Helper_Sound::Play_DungeonEntrySFX();
    SetGame(m_currNumber);
  };
  BattleBoxes::Get().ShowBossResultPopup({.mission = {.contents = Type(),
                                                      .confirm = rules.retry,
                                                      .cancel = rules.giveUp,
                                                      .onConfirm = {this, again},
                                                      .onCancel = {this, [this] { MoveNormalStage(); }}},
                                          .score = Score(),
                                          .scoreBefore = m_scoreBefore,
                                          .place = Rank()});
}

// Leaving drops the fight; the server hears of it by whatever is entered next.
void BossBattleManager::OnEscape() {
  if (IsEntering() || BattleManager::Instance().CurrentBattleState != BattleState::Playing) return;
  TimeManager::Instance().SetTimePauseAll(true);
  const auto leave = [this] {
    StopFight();
    MoveNormalStage();
  };
  Screens::Get().Ask({.title = "ui_bossbattle_w_bossbattle",
                      .text = "ui_bossbattle_s_escape",
                      .confirm = "ui_common_w_yes",
                      .cancel = "ui_common_w_no",
                      .onConfirm = {this, leave},
                      .onCancel = {this, [] { TimeManager::Instance().SetTimePauseAll(false); }}});
}
