#include "ui/social/chat_popups.hpp"

#include "balance/index/social.hpp"
#include "base/markup.hpp"
#include "base/numbers.hpp"
#include "core/helper_sound.hpp"
#include "core/screens.hpp"
#include "engine/assets/localize_manager.hpp"
#include "net/account_data_manager.hpp"
#include "net/chat_hub_manager.hpp"

REGISTER_ITEM(ChatBlockUserEntity);
REGISTER(Component, ChatBlockListPopup);
REGISTER(Component, ChatChannelChangePopup);
REGISTER(Component, ChatUserMenuPopup);

void ChatBlockUserEntity::Initialize(const SPlayerMini& _userData) {
  m_userData = _userData;
  m_playerNickname->SetCustomText(Literal(_userData.nickname));
}

void ChatBlockUserEntity::OnClick_UnBlock() { ChatHubManager::Instance().RemoveBlock(m_userData.nickname, m_userData.playerid); }

void ChatBlockListPopup::OnEnter() {
  Listen(m_scrollContent->eventItemUpdate, &ChatBlockListPopup::OnItem);
  Listen(ChatHubManager::OnRemoveBlockEvent, &ChatBlockListPopup::OnRemoved);
}

void ChatBlockListPopup::Initialize(const ResChatBlockEnter& _protocolData) {
  m_blocked.assign(_protocolData.blockplayers.begin(), _protocolData.blockplayers.end());
  InitializeScroll();
}

void ChatBlockListPopup::InitializeScroll() {
  m_invalid->SetActive(m_blocked.empty());
  m_scrollContent->TryListUpdate(static_cast<int32_t>(m_blocked.size()));
}

void ChatBlockListPopup::OnRemoved(int64_t _playerid) {
  std::erase_if(m_blocked, [_playerid](const SPlayerMini& _player) { return _player.playerid == _playerid; });
  InitializeScroll();
}

static int32_t LimitMaxChannel() { return TableManager::Chat::GetSettingsValueInt(ChatSettingsType::ChatChannelMin); }

void ChatChannelChangePopup::Initialize(LanguageCode _code) {
  m_langCode = _code;
  m_desc->SetLocaleKey("ui_chatting_s_change_channel", {std::to_string(LimitMaxChannel())});
  m_inputField->Focus();
}

void ChatChannelChangePopup::OnClick() {
  Helper_Sound::Play_BtnSFX();
  const std::optional<int32_t> number = ParseNumber<int32_t>(TrimBlanks(m_inputField->GetText()));
  if (!number || *number < 1 || *number > LimitMaxChannel()) {
    const std::string most = std::to_string(LimitMaxChannel());
    return Screens::Get().Toast(LocalizeManager::Instance().GetLocalizeStr("ui_chatting_s_toast_chagne_channel_error", {most}), 1);
  }
  ChatHubManager::Instance().Protocol_ChangeCountryChannel(m_langCode, *number);
  OnExit();
}

void ChatUserMenuPopup::Initialize(const SChatMessage& _message) {
  m_messageData = _message;
  if (_message.player) m_title->SetCustomText(Literal(_message.player->nickname));
}

void ChatUserMenuPopup::OnClickInformation() {
  if (m_messageData.player) AccountDataManager::Instance().ShowProfile(m_messageData.player->playerid, ContentsType::Stage);
}

void ChatUserMenuPopup::OnClickBlock() {
  ChatHubManager::Instance().AddBlock(m_messageData);
  OnExit();
}
