#include "ui/console/admin_console_button_view.hpp"

#include "balance/index/social.hpp"
#include "ui/console/admin_manager.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, ConsoleCheatTabButtonBase);
REGISTER(Component, ConsoleCheatTabButtonMenuBase);
REGISTER_ITEM(ConsoleCheatEntity);
REGISTER(Component, AdminConsoleButtonView);
REGISTER(Component, AdminCheatArgPopup);

void ConsoleCheatEntity::Initialize(const TableData_Accountcheat& _data) {
  m_tableData = _data;
  m_title->SetCustomText(ToText(_data.Key));
  m_desc->SetCustomText(_data.Desc);
}

void ConsoleCheatEntity::OnClick() { GuiManager::Instance().Show<AdminCheatArgPopup>(GuiLayer::Layer3)->Initialize(m_tableData); }

void AdminConsoleButtonView::OnEnabled() {
  Listen(m_scrollContent->eventItemUpdate, &AdminConsoleButtonView::OnItem);
  Listen(ButtonBase<CheatCategory>::OnClickEvent, &AdminConsoleButtonView::InitializeScroll);
}

void AdminConsoleButtonView::InitializeScroll(CheatCategory _category) {
  m_categoryType = _category;
  m_menuBase->InitializeTab(_category);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::AccountSetting::GetAccountCheatList(_category).size()));
}

void AdminConsoleButtonView::OnItem(int32_t _index, ConsoleCheatEntity& _item) {
  _item.Initialize(TableManager::AccountSetting::GetAccountCheatList(m_categoryType)[static_cast<size_t>(_index)]);
}

void AdminCheatArgPopup::Initialize(const TableData_Accountcheat& _data) {
  m_tableData = _data;
  m_title->SetCustomText(ToText(_data.Key));
  for (size_t i = 0; i < m_inputFieldList.size(); i++) {
    InputField& input = *m_inputFieldList[i];
    input.SetActive(i < _data.ArgDesc.size());
    input.SetText("");
    if (i < _data.ArgDesc.size()) input.GetNode().Get<LocalizeString>()->SetCustomText(_data.ArgDesc[i]);
  }
}

// Only the name of a command reaches the log: what stands behind it may be a secret.
void AdminCheatArgPopup::OnClick() {
  std::string command = ToText(m_tableData.Key);
  LogInfo("console: " + command);
  for (const Ref<InputField>& input : m_inputFieldList) {
    if (!input->GetNode().IsActive()) continue;
    std::string argument = input->GetText();
    std::erase(argument, ' ');
    command += ";" + argument;
  }
  const auto show = [](const ResAdminConsole& _reply) {
    if (!_reply.output.empty()) Screens::Get().Toast(_reply.output, 2);
    AdminManager::CompleteCheat(_reply);
  };
  AdminManager::Instance().Send_AdminConsole(command, show);
  OnExit();
}
