#include "net/chat_hub_manager.hpp"

#include "balance/index/social.hpp"
#include "base/markup.hpp"
#include "core/screens.hpp"
#include "engine/assets/localize_manager.hpp"
#include "engine/scene/world.hpp"
#include "net/account_data_manager.hpp"
#include "net/network_manager.hpp"

#include <algorithm>

void ChatHubManager::ConnectToServer() {
  CloseToServer();
  hubConnection.Connect(chatHubAddress, {this, &ChatHubManager::OnOpen},
                        {this, [this](const std::string& _message) { OnMessage(_message); }});
}
void ChatHubManager::CloseToServer() {
  hubConnection.Close();
  m_cacheMessage.clear();
  blockList = {};
}
void ChatHubManager::OnFrame() { hubConnection.Update(World::Current().Time().realDelta); }
void ChatHubManager::ReleaseInstance() {
  OnReceiveSMessageEvent.Clear();
  OnChangeChannelEvent.Clear();
  OnAddBlockEvent.Clear();
  OnRemoveBlockEvent.Clear();
  CloseToServer();
}

void ChatHubManager::OnOpen() {
  m_cacheMessage.clear();  // the server sends them anew
  ReqChathubLogin login;
  login.token = AccountDataManager::Instance().UserToken();
  hubConnection.Send(login);
}

void ChatHubManager::OnMessage(const std::string& _message) {
  const std::string name = NameOfHubMessage(_message);
  if (name == "ResChathubLogin") {
    const auto login = ReadHubMessage<ResChathubLogin>(_message);
    currentChatRoomId = login.countrych;
    currentLanguageId = login.countrycode;
    blockList = login.chatblockids;
    Enter(login.countrycode, login.countrych);
  } else if (name == "ResChathubEnter") {
    currentLanguageId = m_lastChatHubEnter.countrycode;
    currentChatRoomId = m_lastChatHubEnter.channelid;
    LogInfo("Change Channel : " + ToText(currentLanguageId) + " " + std::to_string(currentChatRoomId));
    const auto enter = ReadHubMessage<ResChathubEnter>(_message);
    for (const SChatMessage& message : enter.messages) AddMessage(message);
    OnChangeChannelEvent.Raise();
  } else if (name == "ResChathubSend") {
    AddMessage(ReadHubMessage<ResChathubSend>(_message).message);
  }
}

void ChatHubManager::Enter(LanguageCode _code, int32_t _number) {
  m_lastChatHubEnter = {};
  m_lastChatHubEnter.type = ChatChannelType::Country;
  m_lastChatHubEnter.channelid = _number;
  m_lastChatHubEnter.countrycode = _code;
  hubConnection.Send(m_lastChatHubEnter);
}
void ChatHubManager::Protocol_ChangeCountryChannel(LanguageCode _code, int32_t _number) { Enter(_code, _number); }

void ChatHubManager::Protocol_SendMessage(ChatChannelType _type, const std::string& _text) {
  ReqChathubSend message;
  message.type = _type == ChatChannelType::None ? ChatChannelType::Country : _type;
  message.context = _text;
  hubConnection.Send(message);
}

const std::vector<SChatMessage>& ChatHubManager::GetChatMessage(ChatChannelType _type) { return m_cacheMessage[_type]; }

bool ChatHubManager::IsBlocked(const SChatMessage& _message) const {
  return _message.player && std::ranges::find(blockList, _message.player->playerid) != blockList.end();
}

void ChatHubManager::AddMessage(const SChatMessage& _message) {
  if (IsBlocked(_message)) return;
  const auto most = static_cast<size_t>(std::max(TableManager::Chat::GetSettingsValueInt(ChatSettingsType::ChatViewCount), 0));
  const auto add = [&](ChatChannelType _type) {
    std::vector<SChatMessage>& messages = m_cacheMessage[_type];
    messages.push_back(_message);
    if (messages.size() > most) messages.erase(messages.begin());
  };
  add(_message.type);
  if (_message.type != ChatChannelType::None) add(ChatChannelType::None);
  OnReceiveSMessageEvent.Raise(_message);
}

void ChatHubManager::AddBlock(const SChatMessage& _message) {
  if (_message.player) AddBlock(_message.player->nickname, _message.player->playerid);
}

void ChatHubManager::AddBlock(const std::string& _nickname, int64_t _id) {
  if (std::ranges::find(blockList, _id) == blockList.end()) blockList.push_back(_id);
  for (auto& [_, messages] : m_cacheMessage) std::erase_if(messages, [this](const SChatMessage& _message) { return IsBlocked(_message); });
  ReqChatBlockSet request;
  request.targetid = _id;
  NetworkManager::Instance().Send(ChatBlock_Set, NetworkWait::Hidden, request);
  Screens::Get().Toast(LocalizeManager::Instance().GetLocalizeStr("ui_chatting_s_toast_add_block", {Literal(_nickname)}), 1);
  OnAddBlockEvent.Raise(_id);
}

void ChatHubManager::RemoveBlock(const std::string& _nickname, int64_t _id) {
  std::erase(blockList.Edit(), _id);
  ReqChatBlockUnset request;
  request.targetid = _id;
  NetworkManager::Instance().Send(ChatBlock_Unset, NetworkWait::Hidden, request);
  Screens::Get().Toast(LocalizeManager::Instance().GetLocalizeStr("ui_chatting_s_toast_remove_block", {Literal(_nickname)}), 1);
  OnRemoveBlockEvent.Raise(_id);
}

void ChatHubManager::Send_BlockList(Action<const ResChatBlockEnter&> _callback) {
  NetworkManager::Instance().Send(ChatBlock_Enter, NetworkWait::Shown, {}, std::move(_callback));
}
