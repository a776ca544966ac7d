#include "modes/grow_dungeon_manager.hpp"

#include "base/numbers.hpp"
#include "net/services/analytics_log_manager.hpp"

MODE(GrowDungeon, GrowDungeonManager);

TimedMode::Rules GrowDungeonManager::GetRules() const {
  return {.ticket = AdmissionTicketType::GrowDungeonAdmissionTicket,
          .back = LinkType::GrowDungeonPopup,
          .next = "ui_growdungeon_btn_retry",
          .toStage = "ui_growdungeon_btn_return",
          .retry = "ui_growdungeon_btn_retry",
          .giveUp = "ui_growdungeon_btn_return"};
}

void GrowDungeonManager::SetGameInit() {
  m_clearMonsterDeadCount = static_cast<int32_t>(Setting("MonsterKillLimit"));
  Dungeon::SetGameInit();
  BattleManager::Instance().MonsterUnitDeathEvent.Add(this, &GrowDungeonManager::HandlerMonsterUnitDeath);
}

void GrowDungeonManager::HandlerMonsterUnitDeath(UnitBase*) {
  m_currLimitTime = std::min(m_currLimitTime + Setting("KillExtraTime"), m_limitTime);
}

void GrowDungeonManager::OnEnd() {
  BattleManager::Instance().MonsterUnitDeathEvent.Remove(this, &GrowDungeonManager::HandlerMonsterUnitDeath);
}

void GrowDungeonManager::SendFinish() {
  ReqGrowDungeonFinish request;
  request.killcount = TruncToInt32(static_cast<double>(BattleManager::Instance().field.MonsterDeadCount));
  Finish(GrowDungeon_Finish, request, [this](const ResGrowDungeonFinish& _reply) {
    SetDungeon(_reply.growdungeon);
    return Outcome{.rewards = Take(_reply), .hasNext = true};
  });
  if (HasWon()) AnalyticsLogManager::Instance().F_D_GrowDungeon(KillCount());
}

void GrowDungeonManager::Sweep(int32_t, int32_t _count) {
  ReqGrowDungeonSweep request;
  request.count = _count;
  SendSweep(GrowDungeon_Sweep, request);
}

bool GrowDungeonManager::IsAlreadyTakeReward(int32_t _id) const {
  return std::ranges::find(m_claimed, _id, &SGrowDungeonAchievementReward::tableid) != m_claimed.end();
}

void GrowDungeonManager::Send_GrowDungeon_AchievementReward(int32_t _id, Action<> _callback) {
  ReqGrowDungeonAchievementReward request;
  request.level = _id;
  const auto claimed = [this, _callback](const ResGrowDungeonAchievementReward& _reply) {
    m_claimed.Edit().push_back(_reply.growdungeonreward);
    Helper_Rewards::ImportAndShow(_reply.gain);
    _callback();
  };
  NetworkManager::Instance().Send(GrowDungeon_AchievementReward, NetworkWait::Shown, request, {this, claimed},
                                  {this, [_callback](ErrorCode) { _callback(); }});
}
