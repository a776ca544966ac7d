#pragma once
#include "engine/ui/input_field.hpp"
#include "engine/ui/scroll_view.hpp"
#include "engine/ui/template.hpp"

#include <deque>

// Commands typed as text, and the newest lines of what came of them.
class AdminConsoleLegacyView : public Component {
 public:
  void Initialize() { m_inputField->Focus(); }

 private:
  void OnEnabled() override { Listen(m_inputField->SubmitEvent, &AdminConsoleLegacyView::HandleSubmitMessage); }
  void HandleSubmitMessage(const std::string&) { SendConsoleMessage(); }
  void SendConsoleMessage();
  bool RunHere(const std::string& _text);
  void SplitTextOutput(const std::string& _msg);
  void OnClick_Send();
  void OnClick_Help();
  std::deque<Ref<LocalizeString>> m_textList;  // the oldest first

  FIELDS(AdminConsoleLegacyView, Component, (Ref<Template>, m_textBase) (Ref<ScrollView>, m_scrollRect) (Ref<InputField>, m_inputField));
  METHODS((OnClick_Send) (OnClick_Help));
};
