#include "ui/social/ui_chat_emote_panel.hpp"

#include "balance/index/social.hpp"

REGISTER_ITEM(UIChatEmoteEntity);
REGISTER(Component, UIChatEmotePanel);

void UIChatEmoteEntity::Initialize(const TableData_Chatemote& _data, Action<const std::string&> _onClickCallback) {
  m_tableData = _data;
  m_onClickCallback = std::move(_onClickCallback);
  m_title->SetLocaleKey(_data.Name);
  m_icon->SetAtlas(AtlasType::UIICON, _data.IconSprite);
}

void UIChatEmotePanel::OnEnabled() { Listen(m_scrollContent->eventItemUpdate, &UIChatEmotePanel::OnItem); }

void UIChatEmotePanel::Initialize(Action<const std::string&> _onSelectEmoteCallback) {
  m_onSelectEmoteCallback = std::move(_onSelectEmoteCallback);
  GetNode().SetActive(true);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::Chat::GetEmoteList().size()));
}

void UIChatEmotePanel::OnItem(int32_t _index, UIChatEmoteEntity& _item) {
  _item.Initialize(TableManager::Chat::GetEmoteList()[static_cast<size_t>(_index)], m_onSelectEmoteCallback);
}
