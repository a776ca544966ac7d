#pragma once
#include "engine/ui/localize_string.hpp"
#include "net/protocol/social_requests.hpp"
#include "ui/common/player_profile_slot.hpp"

// What a player said, or the emote that stands for it. There is one for the player's own lines and one for those of others.
class UIChatMessageOverride : public Component {
 public:
  float Initialize(const SChatMessage& _message);  // its height

 private:
  void OnClickPlayerSlot();
  SChatMessage m_messageData;

  FIELDS(UIChatMessageOverride, Component, (Ref<PlayerProfileSlot>, m_playerSlot) (Ref<AtlasImage>, m_messageBox) (Ref<LocalizeString>, m_message)
    (Ref<Element>, m_emoteBox) (Ref<AtlasImage>, m_emoteIcon) (Ref<LocalizeString>, m_time) (Ref<LocalizeString>, m_rank) (Ref<LocalizeString>, m_nickname));
  METHODS((OnClickPlayerSlot));
};

// What the server says.
class UIChatNoticeParent : public Component {
 public:
  float Initialize(const SChatMessage& _message);  // its height

  FIELDS(UIChatNoticeParent, Component, (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_time) (Ref<LocalizeString>, m_context) (Ref<Element>, m_backgroundRect));
};

// One line of the chat, as high as what it says.
class UIChatMessageEntity : public Component {
 public:
  void Initialize(const SChatMessage& _message);

  FIELDS(UIChatMessageEntity, Component, (Ref<UIChatMessageOverride>, m_myOverride) (Ref<UIChatMessageOverride>, m_targetOverride) (Ref<UIChatNoticeParent>, m_notice));
};
