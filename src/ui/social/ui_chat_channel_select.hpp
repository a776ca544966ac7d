#pragma once
#include "base/action.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "net/protocol/enums.hpp"

// A language that has channels of its own. A press asks for the number of one.
class UIChatChannelEntity : public Component {
 public:
  void Initialize(LanguageCode _code);

 private:
  void OnClick();
  LanguageCode m_code = LanguageCode::None;

  FIELDS(UIChatChannelEntity, Component, (Ref<LocalizeString>, m_countryCode));
  METHODS((OnClick));
};

// All languages, over the open chat.
class UIChatChannelSelect : public Component {
 public:
  void Initialize(Action<> _closeCallback);

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, UIChatChannelEntity& _item) { _item.Initialize(static_cast<LanguageCode>(_index + 1)); }
  void OnClose();
  Action<> m_onCloseCallback;

  FIELDS(UIChatChannelSelect, Component, (Ref<ScrollContentOf<UIChatChannelEntity>>, m_scrollContent));
  METHODS((OnClose));
};
