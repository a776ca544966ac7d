#include "modes/stage_trial_manager.hpp"

#include "balance/index/stages.hpp"
#include "core/helper_sound.hpp"
#include "growth/helper_rewards.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/attribution_manager.hpp"

MODE(Trial, StageTrialManager);

TimedMode::Rules StageTrialManager::GetRules() const {
  return {.ticket = AdmissionTicketType::None,
          .back = LinkType::StagePopup,
          .next = "ui_trial_btn_nexttrial",
          .toStage = "ui_trial_btn_nextstage",
          .retry = "ui_trial_btn_retry",
          .giveUp = "ui_trial_btn_return"};
}

void StageTrialManager::SendBegin() {
  ReqTrialBegin request;
  request.stageid = m_currNumber;
  Begin(Trial_Begin, request);
}

void StageTrialManager::SetGameInit() {
  const auto row = TableManager::Trial::FindTrialWithID(m_currNumber);
  m_clearMonsterDeadCount = std::min(static_cast<int32_t>(Setting("KillCount")), row->Killcount);
  m_paidKills = 0;
  TimedMode::SetGameInit();
  BattleManager::Instance().MonsterUnitDeathEvent.Add(this, &StageTrialManager::HandlerMonsterUnitDeath);
  BattleBoxes::Get().ShowMissionObjectivePopup(Type());
}

std::vector<WealthValue> StageTrialManager::PayKill() { return Helper_Rewards::ImportTrialKillReward(m_currNumber, ++m_paidKills); }

void StageTrialManager::HandlerMonsterUnitDeath(UnitBase* _unit) {
  if (m_isCustomGame) return;
  for (const WealthValue& reward : PayKill()) BattleManager::Instance().field.SpawnGoods(reward, _unit->CenterPosition());
}

// Monsters are paid when they vanish, a moment after they fell. The server pays all that fell.
void StageTrialManager::OnEnd() {
  BattleManager& battle = BattleManager::Instance();
  battle.MonsterUnitDeathEvent.Remove(this, &StageTrialManager::HandlerMonsterUnitDeath);
  while (!m_isCustomGame && m_paidKills < battle.statistics.GetKillCount(TeamForce::Force1)) PayKill();
}

// Of a run that just vanishes the server could only guess how many fell, and would pay another number.
void StageTrialManager::OnGivenUp() {
  ReqTrialFinish request;
  request.killcount = m_paidKills;
  NetworkManager::Instance().Send(Trial_Finish, NetworkWait::Hidden, request, {});
}

void StageTrialManager::SendFinish() {
  ReqTrialFinish request;
  request.killcount = m_paidKills;
  Finish(Trial_Finish, request, [this](const ResTrialFinish& _reply) { return Take(_reply); });
  if (HasWon()) AttributionManager::Instance().StageChapterClear(m_currNumber);
  AnalyticsLogManager::Instance().F_Stage(m_currNumber, HasWon());
}

// The way to the next stage sounds like the way in. Between two chapters nobody runs on by himself: a story waits on the road.
void StageTrialManager::ShowMissionClearPopup(const MissionResult& _result) {
  using TableManager::Trial::FindTrialWithChapter;
  MissionResult result = _result;
  if (FindTrialWithChapter(m_currNumber) != FindTrialWithChapter(m_currNumber + 1)) result.confirmTimer = false;
  result.onCancel = {this, [this] {
                       Helper_Sound::Play_DungeonEntrySFX();
                       MoveNormalStage();
                     }};
  TimedMode::ShowMissionClearPopup(result);
}

TimedMode::Outcome StageTrialManager::Take(const ResTrialFinish& _reply) {
  const std::vector<WealthValue> rewards(_reply.br.gainclear.commons.begin(), _reply.br.gainclear.commons.end());
  Helper_Rewards::ImportReward(rewards);
  return {.rewards = rewards, .hasNext = bool(TableManager::Trial::FindTrialWithID(m_currNumber + 1))};
}
