#include "balance/index/stages.hpp"
#include "net/protocol/draws.hpp"
#include "server/fights/fights.hpp"
#include "server/goals/passes.hpp"
#include "server/goals/quest_events.hpp"
#include "server/people/new_player.hpp"
#include "server/web/routes.hpp"

// Trials open the next stage.
namespace Server {

static ResTrialBegin Begin(const ReqTrialBegin& _request, Player& _player) {
  if (_request.stageid > _player.state.stage.clearstageid + 1 || !TableManager::Trial::FindTrialWithID(_request.stageid))
    throw Refusal{ErrorCode::OUT_OF_STAGEID};
  ResTrialBegin reply;
  Fights::Begin(_player, ContentsType::Trial, _request.stageid, _request.joinpreset, reply.genargs, reply.verifyplayer);
  return reply;
}
SERVE(Trial_Begin, Begin);

static ResTrialFinish Finish(const ReqTrialFinish& _request, Player& _player) {
  const Fight& open = _player.state.fight;
  Growth::Require(open.mode == ContentsType::Trial);
  const auto trial = TableManager::Trial::FindTrialWithID(open.floor);
  const Fights::Result result = Fights::Finish(_player, ContentsType::Trial, _request.win, _request.playdata, _request.killcount);

  ResTrialFinish reply;
  reply.br.gainkill = Fights::PayTrialKills(_player, result.fight, result.kills);
  SStage& stage = _player.state.stage;
  if (result.isWon && trial->ID == stage.clearstageid + 1) {
    reply.br.gainclear = _player.Give(
        SHelper_Random::GetRewards(result.fight.rewardseed, trial->ID, TableManager::RewardList::GetRewardDatas(trial->ClearReward)));
    stage.clearstageid = trial->ID;
    if (TableManager::Stage::FindStageWithID(trial->ID + 1)) stage.curstageid = trial->ID + 1;
    stage.randomseed = RandomSeed();
    _player.Count(ConditionType::Stage, 1);
    TellOpenedPasses(_player);
    TellOpenedTabs(_player);
  }
  reply.stage = stage;
  reply.genargs = _player.state.genargs;
  reply.notcounted = result.isDoubted;
  return reply;
}
SERVE(Trial_Finish, Finish);

}
