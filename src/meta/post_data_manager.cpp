#include "meta/post_data_manager.hpp"

#include "core/helper_sound.hpp"
#include "core/time_manager.hpp"
#include "growth/helper_rewards.hpp"
#include "net/game_hub_manager.hpp"
#include "net/network_manager.hpp"
#include "net/protocol/encode.hpp"
#include "progress/red_dot_manager.hpp"

#include <algorithm>

namespace {
void RefreshBadges() {
  RedDotManager::OnRedDotEvent.Raise(RedDotType::POST);  // at once, as they stand beside the letters
  RedDotManager::Instance().Refresh(RedDotType::MAINMENU);
}
}

bool PostDataManager::InitInstance() {
  GameHubManager::OnServerChangeEvent.Add(this, &PostDataManager::OnServerChange);
  return true;
}
void PostDataManager::OnServerChange(ServerChangeType _type) {
  if (_type == ServerChangeType::Postbox) Send_Check();
}

void PostDataManager::Send_Enter(Action<bool> _onCallback) {
  const auto entered = [this, _onCallback](const ResPostEnter& _reply) {
    m_genericPostList = _reply.generalPost;
    m_purchasePostList = _reply.purchasePost;
    _onCallback(true);
  };
  NetworkManager::Instance().Send(Post_Enter, NetworkWait::Shown, {}, {this, entered}, [_onCallback](ErrorCode) { _onCallback(false); });
}

void PostDataManager::Send_Receive(const List<int32_t>& _postids, Action<> _onCallback) {
  if (_postids.empty()) return;
  const auto received = [this, _postids, _onCallback](const ResPostReceive& _reply) {
    Helper_Sound::Play_DirectRewardSFX();
    for (List<SPost>* posts : {&m_genericPostList, &m_purchasePostList})
      for (SPost& post : posts->Edit())
        if (std::ranges::find(_postids, post.postid) != _postids.end()) post.receive = true;
    Helper_Rewards::ImportAndShow(_reply.gain);
    RefreshBadges();
    _onCallback();
  };
  ReqPostReceive request;
  request.postids = SHelper_Encode::IntList(_postids);
  NetworkManager::Instance().Send(Post_Receive, NetworkWait::Shown, request, {this, received});
}

void PostDataManager::Send_Check() {
  const auto checked = [this](const ResPostCheck& _reply) {
    if (_reply.isnew) SetReceiveNewPost(true);
  };
  NetworkManager::Instance().Send(Post_Check, NetworkWait::Hidden, {}, {this, checked});
}

bool PostDataManager::IsReceivable(const SPost& _post) { return !_post.receive && _post.period >= TimeManager::Instance().GetServerNow(); }
bool PostDataManager::IsAnyReceivable(const List<SPost>& _posts) { return std::ranges::any_of(_posts, IsReceivable); }

void PostDataManager::SetReceiveNewPost(bool _enable) {
  m_receiveNewPost = _enable;
  RefreshBadges();
  if (_enable) OnNewPostEvent.Raise();
}
void PostDataManager::SetAlert(const List<NewAlertType>& _alerts) {
  if (std::ranges::find(_alerts, NewAlertType::POSTBOX) != _alerts.end()) SetReceiveNewPost(true);
}
