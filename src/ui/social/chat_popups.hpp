#pragma once
#include "engine/ui/input_field.hpp"
#include "engine/ui/scroll_content.hpp"
#include "net/protocol/social_requests.hpp"
#include "ui/framework/gui_base.hpp"

class ChatBlockUserEntity : public Component {
 public:
  void Initialize(const SPlayerMini& _userData);

 private:
  void OnClick_UnBlock();
  SPlayerMini m_userData;

  FIELDS(ChatBlockUserEntity, Component, (Ref<LocalizeString>, m_playerNickname));
  METHODS((OnClick_UnBlock));
};

// Whom the player does not want to hear, as the server told when it was opened.
class ChatBlockListPopup : public GuiBase {
 public:
  void Initialize(const ResChatBlockEnter& _protocolData);

 private:
  void OnEnter() override;
  void InitializeScroll();
  void OnItem(int32_t _index, ChatBlockUserEntity& _item) { _item.Initialize(m_blocked.at(static_cast<size_t>(_index))); }
  void OnRemoved(int64_t _playerid);
  std::vector<SPlayerMini> m_blocked;

  FIELDS(ChatBlockListPopup, GuiBase, (Ref<ScrollContentOf<ChatBlockUserEntity>>, m_scrollContent) (Ref<Node>, m_invalid));
};

// Asks for the number of a channel of this language, and goes there.
class ChatChannelChangePopup : public GuiBase {
 public:
  void Initialize(LanguageCode _code);

 private:
  void OnClick();
  LanguageCode m_langCode = LanguageCode::None;

  FIELDS(ChatChannelChangePopup, GuiBase, (Ref<LocalizeString>, m_desc) (Ref<InputField>, m_inputField));
  METHODS((OnClick));
};

// What one can do about somebody who spoke.
class ChatUserMenuPopup : public GuiBase {
 public:
  void Initialize(const SChatMessage& _message);

 private:
  void OnClickInformation();
  void OnClickBlock();
  SChatMessage m_messageData;

  FIELDS(ChatUserMenuPopup, GuiBase, (Ref<LocalizeString>, m_title));
  METHODS((OnClickInformation) (OnClickBlock));
};
