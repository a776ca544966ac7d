#pragma once
#include "balance/social_tables.hpp"
#include "base/action.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"

// A picture that says it all.
class UIChatEmoteEntity : public Component {
 public:
  void Initialize(const TableData_Chatemote& _data, Action<const std::string&> _onClickCallback);

 private:
  void OnClick() { m_onClickCallback(m_tableData.Command); }
  TableData_Chatemote m_tableData;
  Action<const std::string&> m_onClickCallback;

  FIELDS(UIChatEmoteEntity, Component, (Ref<LocalizeString>, m_title) (Ref<AtlasImage>, m_icon));
  METHODS((OnClick));
};

// All emotes, over the open chat. Whoever opens it gets the words that stand for the chosen one.
class UIChatEmotePanel : public Component {
 public:
  void Initialize(Action<const std::string&> _onSelectEmoteCallback);
  void OnClose() { GetNode().SetActive(false); }

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, UIChatEmoteEntity& _item);
  Action<const std::string&> m_onSelectEmoteCallback;

  FIELDS(UIChatEmotePanel, Component, (Ref<ScrollContentOf<UIChatEmoteEntity>>, m_scrollContent));
  METHODS((OnClose));
};
