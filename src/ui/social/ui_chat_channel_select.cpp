#include "ui/social/ui_chat_channel_select.hpp"

#include "ui/framework/gui_manager.hpp"
#include "ui/social/chat_popups.hpp"

REGISTER_ITEM(UIChatChannelEntity);
REGISTER(Component, UIChatChannelSelect);

void UIChatChannelEntity::Initialize(LanguageCode _code) {
  m_code = _code;
  m_countryCode->SetCustomText(ToText(_code));
}

void UIChatChannelEntity::OnClick() { GuiManager::Instance().Show<ChatChannelChangePopup>(GuiLayer::Layer3)->Initialize(m_code); }

void UIChatChannelSelect::OnEnabled() { Listen(m_scrollContent->eventItemUpdate, &UIChatChannelSelect::OnItem); }

void UIChatChannelSelect::Initialize(Action<> _closeCallback) {
  m_onCloseCallback = std::move(_closeCallback);
  GetNode().SetActive(true);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(LanguageCode::Length) - 1);
}

void UIChatChannelSelect::OnClose() {
  GetNode().SetActive(false);
  m_onCloseCallback();
}
