#include "balance/index/social.hpp"
#include "net/protocol/social_requests.hpp"
#include "server/web/routes.hpp"

#include <algorithm>

namespace Server {

// The newest blocked player stands last in the list.
static ResChatBlockEnter Enter(const ReqChatBlockEnter&, Player& _player) {
  ResChatBlockEnter reply;
  const List<int64_t>& blocked = _player.state.chat.blocked;
  for (size_t i = blocked.size(); i-- > 0;)
    if (const SPlayerMini& other = _player.services.players.Look(blocked[i]).player; other.playerid != 0)
      reply.blockplayers.push_back(other);
  return reply;
}
SERVE(ChatBlock_Enter, Enter);

static ResChatBlockSet Set(const ReqChatBlockSet& _request, Player& _player) {
  List<int64_t>& blocked = _player.state.chat.blocked;
  const bool isKnown = _request.targetid != _player.Id() && _player.services.players.Look(_request.targetid).player.playerid != 0;
  if (isKnown && std::ranges::find(blocked, _request.targetid) == blocked.end()) {
    blocked.push_back(_request.targetid);
    const int32_t most = TableManager::Chat::GetSettingsValueInt(ChatSettingsType::ChatBlockCount);
    if (blocked.size() > static_cast<size_t>(most)) blocked.Edit().erase(blocked.begin());  // a refusal would end an honest game
  }
  ResChatBlockSet reply;
  reply.chatblockids = blocked;
  return reply;
}
SERVE(ChatBlock_Set, Set);

static ResChatBlockUnset Unset(const ReqChatBlockUnset& _request, Player& _player) {
  std::erase(_player.state.chat.blocked.Edit(), _request.targetid);
  ResChatBlockUnset reply;
  reply.chatblockids = _player.state.chat.blocked;
  return reply;
}
SERVE(ChatBlock_Unset, Unset);

}
