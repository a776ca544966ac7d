#pragma once
#include "balance/social_tables.hpp"
#include "engine/ui/input_field.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"

TABS(ConsoleCheatTabButtonBase, ConsoleCheatTabButtonMenuBase, CheatCategory);

// A command; a press asks for what it needs.
class ConsoleCheatEntity : public Component {
 public:
  void Initialize(const TableData_Accountcheat& _data);

 private:
  void OnClick();
  TableData_Accountcheat m_tableData;

  FIELDS(ConsoleCheatEntity, Component, (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_desc));
  METHODS((OnClick));
};

// The commands of the tables by subject.
class AdminConsoleButtonView : public Component {
 public:
  void Initialize() { InitializeScroll(m_categoryType); }

 private:
  void OnEnabled() override;
  void InitializeScroll(CheatCategory _category);
  void OnItem(int32_t _index, ConsoleCheatEntity& _item);
  CheatCategory m_categoryType = CheatCategory::Account;

  FIELDS(AdminConsoleButtonView, Component, (Ref<ConsoleCheatTabButtonMenuBase>, m_menuBase) (Ref<ScrollContentOf<ConsoleCheatEntity>>, m_scrollContent));
};

// What a command needs to know, and the button that runs it.
class AdminCheatArgPopup : public GuiBase {
 public:
  void Initialize(const TableData_Accountcheat& _data);

 private:
  void OnClick();
  TableData_Accountcheat m_tableData;

  FIELDS(AdminCheatArgPopup, GuiBase, (List<Ref<InputField>>, m_inputFieldList) (Ref<LocalizeString>, m_title));
  METHODS((OnClick));
};
