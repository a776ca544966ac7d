#include "server/goals/passes.hpp"

#include "balance/index/passes.hpp"
#include "net/protocol/meta_requests.hpp"
#include "server/goals/goals.hpp"
#include "server/goals/switches.hpp"
#include "server/store/periods.hpp"
#include "server/web/ids.hpp"
#include "server/web/routes.hpp"

#include <algorithm>

namespace Server {

namespace {

using Growth::Require;
using Base = TableData_Passbase;
using Detail = TableData_Passdetail;

bool IsRunning(const Player& _player, const TableData_Passgroup& _group) {
  return Switches::IsOn(_player.services, Switches::Kind::PassGroup, _group.ID, _group.Enable);
}
bool IsRunning(const Player& _player, const Base& _pass) {
  const auto group = TableManager::GamePass::FindGroupWithGroupID(_pass.Group);
  return group && IsRunning(_player, *group);
}
const Base& FindPass(const Player& _player, int32_t _id) {
  const auto pass = TableManager::GamePass::FindBaseWithBaseID(_id);
  Require(pass && IsRunning(_player, *pass), ErrorCode::WRONG_ID);
  return *pass;
}

// Its steps with their goals, the lowest first: the game pairs them by position.
std::vector<std::pair<Growth::Goal, const Detail*>> StepsOf(const Base& _pass) {
  std::vector<std::pair<Growth::Goal, const Detail*>> steps;
  for (const Detail& step : TableManager::GamePass::GetAllDetailListWithBaseID(_pass.ID)) {
    const std::vector<Growth::Goal> goals = Growth::GoalsOf(step.ConditionKey);
    steps.emplace_back(goals.empty() ? Growth::Goal() : goals.back(), &step);
  }
  std::ranges::stable_sort(steps, {}, [](const auto& _step) { return _step.first.target; });
  return steps;
}

List<int32_t> AllStepsOf(const Base& _pass) {
  List<int32_t> ids;
  for (const auto& [goal, step] : StepsOf(_pass)) ids.push_back(step->ID);
  return ids;
}

bool Has(const List<int32_t>& _taken, int32_t _step) { return std::ranges::find(_taken, _step) != _taken.end(); }

int64_t ScoreOf(const Player& _player, const Base& _pass) {
  const PassRun run = Growth::ValueOf(_player.state.passes, _pass.ID);
  int64_t score = 0;
  for (const auto& [goal, step] : StepsOf(_pass)) score = std::max(score, AmountOf(_player, goal, run.since));
  return score;
}

// Nobody pays for a pass: its second rewards are for those who have come to the end of the pass before it.
bool IsPaid(const Player& _player, const Base& _pass) {
  if (_pass.PriceType != PriceType::RealMoney) return false;
  if (Growth::ValueOf(_player.state.passes, _pass.ID).ispaid) return true;
  const Base* before = nullptr;
  for (const Base& other : TableManager::GamePass::GetAllBaseList()) {
    if (other.ID == _pass.ID) break;
    if (other.Group == _pass.Group) before = &other;
  }
  if (!before) return true;
  const auto steps = StepsOf(*before);
  return steps.empty() || ScoreOf(_player, *before) >= steps.back().first.target;
}

SPass Describe(const Player& _player, const Base& _pass) {
  const PassRun run = Growth::ValueOf(_player.state.passes, _pass.ID);
  SPass pass;
  pass.passid = _pass.ID;
  pass.ispay = IsPaid(_player, _pass);
  for (const auto& [goal, step] : StepsOf(_pass)) {
    SPassScore score;
    score.uniqueid = step->ConditionKey;
    score.amount = AmountOf(_player, goal, run.since);
    score.detailid = step->ID;
    score.freestep = Has(run.free, step->ID);
    score.paystep = Has(run.second, step->ID);
    pass.scores.push_back(score);
  }
  return pass;
}

// Notes what is reached of these steps and was not taken, and returns its rewards.
std::vector<WealthValue> TakeSteps(Player& _player, const Base& _pass, const List<int32_t>& _steps, bool _isFree) {
  PassRun& run = _player.state.passes[_pass.ID];
  List<int32_t>& taken = _isFree ? run.free : run.second;
  const int64_t score = ScoreOf(_player, _pass);
  std::vector<WealthValue> rewards;
  for (const auto& [goal, step] : StepsOf(_pass)) {
    if (!Has(_steps, step->ID) || Has(taken, step->ID) || goal.target > score) continue;
    taken.push_back(step->ID);
    rewards.push_back(_isFree ? step->FreeReward : step->PayReward);
  }
  return rewards;
}

// A claim that comes a little too early is no fault: the game hears how far the pass really is.
std::optional<SProperty> Hand(Player& _player, const std::vector<WealthValue>& _rewards) {
  if (_rewards.empty()) _player.Push(ServerChangeType::Gamepass);
  const SProperty gain = _player.Give(_rewards);
  return gain.IsEmpty() ? std::nullopt : std::optional(gain);
}

template <class Reply>
Reply Take(Player& _player, int32_t _id, const List<int32_t>& _steps, bool _isFree) {
  const Base& pass = FindPass(_player, _id);
  for (const int32_t step : _steps) Require(TableManager::GamePass::FindDetailWithIDs(_id, step), ErrorCode::WRONG_ID);
  if (!_isFree) {
    Require(pass.PriceType == PriceType::RealMoney);
    Require(IsPaid(_player, pass), ErrorCode::NO_PURCHASE_LOCK);
  }
  Reply reply;
  reply.gain = Hand(_player, TakeSteps(_player, pass, _steps, _isFree));
  for (const SPassScore& score : Describe(_player, pass).scores)
    if (Has(_steps, score.detailid)) reply.passscores.push_back(score);
  return reply;
}

}

SGamepassData PassesOf(const Player& _player) {
  SGamepassData data;
  data.groupids.clear();
  for (const TableData_Passgroup& group : TableManager::GamePass::GetAllGroupList())
    if (IsRunning(_player, group)) data.groupids.push_back(group.ID);
  for (const Base& pass : TableManager::GamePass::GetAllBaseList()) {
    if (!IsRunning(_player, pass)) continue;
    data.passes.push_back(Describe(_player, pass));
    if (const DurationType period = PeriodOf(pass.ResetType); period != DurationType::None)
      data.endtimes[pass.ID] = EndOf(period, _player.state.day);
  }
  return data;
}

void RenewPasses(Player& _player, DateTime _dayBefore) {
  for (const Base& pass : TableManager::GamePass::GetAllBaseList()) {
    if (!HasBegunAnew(PeriodOf(pass.ResetType), _dayBefore, _player.state.day)) continue;
    const List<int32_t> all = AllStepsOf(pass);
    std::vector<WealthValue> left = TakeSteps(_player, pass, all, true);
    if (IsPaid(_player, pass)) std::ranges::copy(TakeSteps(_player, pass, all, false), std::back_inserter(left));
    if (!left.empty()) _player.Mail(LetterFor(Occasion::LeftInPass, left));
    _player.state.passes[pass.ID] = {};
    _player.state.passes[pass.ID].since = _player.state.tally;
  }
}

void TellOpenedPasses(Player& _player) {
  for (const Base& pass : TableManager::GamePass::GetAllBaseList()) {
    if (!IsPaid(_player, pass) || std::exchange(_player.state.passes[pass.ID].ispaid, true)) continue;
    _player.Push(ServerChangeType::Gamepass);
  }
}

static ResGamepassEnter Enter(const ReqGamepassEnter&, Player& _player) {
  _player.Answers(ServerChangeType::Gamepass);
  ResGamepassEnter reply;
  reply.gamepass = PassesOf(_player);
  return reply;
}
SERVE(GamePass_Enter, Enter);

static ResGamepassTakeFree TakeFree(const ReqGamepassTakeFree& _request, Player& _player) {
  return Take<ResGamepassTakeFree>(_player, _request.passid, IdsOf(_request.detailids), true);
}
SERVE(GamePass_TakeFree, TakeFree);

static ResGamepassTakePay TakePay(const ReqGamepassTakePay& _request, Player& _player) {
  return Take<ResGamepassTakePay>(_player, _request.passid, IdsOf(_request.detailids), false);
}
SERVE(GamePass_TakePay, TakePay);

static ResGamepassTakeAllFree TakeAllFree(const ReqGamepassTakeAllFree& _request, Player& _player) {
  return Take<ResGamepassTakeAllFree>(_player, _request.passid, AllStepsOf(FindPass(_player, _request.passid)), true);
}
SERVE(GamePass_TakeAllFree, TakeAllFree);

static ResGamepassTakeAllPay TakeAllPay(const ReqGamepassTakeAllPay& _request, Player& _player) {
  return Take<ResGamepassTakeAllPay>(_player, _request.passid, AllStepsOf(FindPass(_player, _request.passid)), false);
}
SERVE(GamePass_TakeAllPay, TakeAllPay);

// The film has been watched.
static ResGamepassTakeAd TakeAd(const ReqGamepassTakeAd& _request, Player& _player) {
  const Base& pass = FindPass(_player, _request.passid);
  Require(TableManager::GamePass::FindDetailWithIDs(_request.passid, _request.detailid), ErrorCode::WRONG_ID);
  Require(pass.PriceType == PriceType::AD);
  Require(!Has(_player.state.passes[pass.ID].second, _request.detailid), ErrorCode::ALREADY_REWARD);
  const std::vector<WealthValue> rewards = TakeSteps(_player, pass, {_request.detailid}, false);
  if (!rewards.empty()) _player.state.dailyadviews++;
  ResGamepassTakeAd reply;
  reply.gain = Hand(_player, rewards);
  for (const SPassScore& score : Describe(_player, pass).scores)
    if (score.detailid == _request.detailid) reply.passscore = score;
  return reply;
}
SERVE(GamePass_TakeAd, TakeAd);

}
