#include "meta/game_pass_manager.hpp"

#include "balance/index/passes.hpp"
#include "growth/helper_rewards.hpp"
#include "growth/player_growth.hpp"
#include "net/game_hub_manager.hpp"
#include "net/network_manager.hpp"
#include "net/protocol/encode.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/reward_ad_manager.hpp"
#include "progress/quest_data_manager.hpp"
#include "progress/red_dot_manager.hpp"

#include <algorithm>

bool GamePassManager::InitInstance() {
  GameHubManager::OnServerChangeEvent.Add(this, &GamePassManager::OnServerChange);
  return true;
}
void GamePassManager::OnServerChange(ServerChangeType _type) {
  if (_type == ServerChangeType::Gamepass) Initialize_Enter();
}

void GamePassManager::Account_Initialize(const SGamepassData& _passData) {
  m_data = _passData;
  for (const SPass& pass : m_data.passes)
    for (const SPassScore& step : pass.scores) QuestDataManager::Instance().ImportScore(step.uniqueid, step.amount);
  RedDotManager::Instance().Refresh(RedDotType::QUEST);
  OnImportEvent.Raise();
}
void GamePassManager::Initialize_Enter() {
  const auto entered = [this](const ResGamepassEnter& _reply) { Account_Initialize(_reply.gamepass); };
  NetworkManager::Instance().Send(GamePass_Enter, NetworkWait::Hidden, {}, {this, entered});
}

const SPass* GamePassManager::GetPass(int32_t _passID) const {
  const auto found = std::ranges::find(m_data.passes, _passID, &SPass::passid);
  return found == m_data.passes.end() ? nullptr : &*found;
}
const DateTime* GamePassManager::GetDateTime(int32_t _passID) const {
  const auto found = m_data.endtimes.find(_passID);
  return found == m_data.endtimes.end() ? nullptr : &found->second;
}

int64_t GamePassManager::GetCurrentScore(int32_t _passID) const {
  int64_t score = 0;
  if (const SPass* pass = GetPass(_passID))
    for (const SPassScore& step : pass->scores) score = std::max(score, QuestUserData(step.uniqueid).GetAmount());
  return score;
}
int64_t GamePassManager::GoalOf(const SPassScore& _step) { return QuestUserData(_step.uniqueid).GetMaxAmount(); }

int32_t GamePassManager::GetCurrentScoreIndex(int32_t _passID) const {
  const SPass* pass = GetPass(_passID);
  if (!pass) return -1;
  const int64_t score = GetCurrentScore(_passID);
  return static_cast<int32_t>(std::ranges::count_if(pass->scores, [score](const auto& _step) { return GoalOf(_step) <= score; })) - 1;
}

bool GamePassManager::IsPassCompleteAll(int32_t _passID) const {
  const SPass* pass = GetPass(_passID);
  if (!pass || pass->scores.empty() || GetCurrentScore(_passID) <= GoalOf(pass->scores[pass->scores.size() - 1])) return false;
  return std::ranges::all_of(pass->scores, [](const SPassScore& _step) { return _step.freestep > 0 && _step.paystep > 0; });
}

bool GamePassManager::IsPassRedDotEnable(int32_t _passID) const {
  const SPass* pass = GetPass(_passID);
  const auto row = TableManager::GamePass::FindBaseWithBaseID(_passID);
  if (!pass || !row) return false;
  const bool isSecondOpen = row->PriceType == PriceType::AD || pass->ispay;
  return !Waiting(_passID, &SPassScore::freestep).empty() || (isSecondOpen && !Waiting(_passID, &SPassScore::paystep).empty());
}
bool GamePassManager::IsGroupRedDotEnable(int32_t _groupID) const {
  return std::ranges::any_of(m_data.passes, [&](const SPass& _pass) {
    const auto row = TableManager::GamePass::FindBaseWithBaseID(_pass.passid);
    return row && row->Group == _groupID && IsPassRedDotEnable(_pass.passid);
  });
}
bool GamePassManager::IsPassTotalRedDotEnable() const {
  return std::ranges::any_of(m_data.passes, [this](const SPass& _pass) { return IsPassRedDotEnable(_pass.passid); });
}

List<int32_t> GamePassManager::Waiting(int32_t _passID, int32_t SPassScore::*_taken) const {
  List<int32_t> steps{};
  if (const SPass* pass = GetPass(_passID))
    for (int32_t i = 0; i <= GetCurrentScoreIndex(_passID); i++)
      if (const SPassScore& step = pass->scores[static_cast<size_t>(i)]; step.*_taken == 0) steps.push_back(step.detailid);
  return steps;
}

template <class Request, class Reply>
void GamePassManager::TakeAll(const Operation<Request, Reply>& _operation, int32_t _passID, int32_t SPassScore::*_taken,
                              Action<> _onComplete) {
  const List<int32_t> steps = Waiting(_passID, _taken);
  if (steps.empty() || std::exchange(m_isPurchasing, true)) return;
  Request request;
  request.passid = _passID;
  request.detailids = SHelper_Encode::IntList(steps);
  const auto taken = [=, this](const Reply& _reply) { OnTaken(_passID, _reply.gain, _reply.passscores, _onComplete); };
  PlayerGrowth::Instance().Flush();
  NetworkManager::Instance().Send(_operation, NetworkWait::Shown, request, {this, taken},
                                  {this, [this](ErrorCode) { m_isPurchasing = false; }});
}
void GamePassManager::PurchaseItems_Free(int32_t _passID, Action<> _onComplete) {
  TakeAll(GamePass_TakeFree, _passID, &SPassScore::freestep, std::move(_onComplete));
}
void GamePassManager::PurchaseItems_Pay(int32_t _passID, Action<> _onComplete) {
  TakeAll(GamePass_TakePay, _passID, &SPassScore::paystep, std::move(_onComplete));
}

void GamePassManager::PurchaseItem_AD(int32_t _passID, int32_t _detailID, Action<> _onComplete) {
  if (m_isPurchasing || !GetPass(_passID)) return;
  const auto taken = [=, this](const ResGamepassTakeAd& _reply) { OnTaken(_passID, _reply.gain, {_reply.passscore}, _onComplete); };
  const auto watched = [=, this] {
    if (std::exchange(m_isPurchasing, true)) return;
    ReqGamepassTakeAd request;
    request.passid = _passID;
    request.detailid = _detailID;
    PlayerGrowth::Instance().Flush();
    NetworkManager::Instance().Send(GamePass_TakeAd, NetworkWait::Shown, request, {this, taken},
                                    {this, [this](ErrorCode) { m_isPurchasing = false; }});
    AnalyticsLogManager::Instance().Use_Ad_Pass(_passID, _detailID);
  };
  RewardAdManager::Instance().ShowRewarded({this, watched});
}

void GamePassManager::OnTaken(int32_t _passID, const std::optional<SProperty>& _gain, const List<SPassScore>& _steps,
                              const Action<>& _onComplete) {
  m_isPurchasing = false;
  for (SPass& pass : m_data.passes.Edit()) {
    if (pass.passid != _passID) continue;
    for (SPassScore& step : pass.scores.Edit())
      for (const SPassScore& now : _steps)
        if (now.detailid == step.detailid) step = now;
  }
  RedDotManager::Instance().Refresh(RedDotType::QUEST);
  if (_gain) {  // none: not reached yet by the server's count
    Helper_Rewards::ImportAndShow(*_gain);
  }
  _onComplete();
}
