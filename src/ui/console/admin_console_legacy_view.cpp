#include "ui/console/admin_console_legacy_view.hpp"

#include "balance/cells.hpp"
#include "balance/index/quests.hpp"
#include "base/markup.hpp"
#include "base/numbers.hpp"
#include "base/unicode.hpp"
#include "battle/battle_manager.hpp"
#include "modes/pvp_manager.hpp"
#include "modes/repeat_battles.hpp"
#include "ui/console/admin_manager.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, AdminConsoleLegacyView);

namespace {
constexpr size_t MostLines = 500;
}

void AdminConsoleLegacyView::OnClick_Send() {
  if (!TrimBlanks(m_inputField->GetText()).empty()) SendConsoleMessage();
}

void AdminConsoleLegacyView::OnClick_Help() {
  m_inputField->SetText(ToText(ServerCheatKey::HELP));
  SendConsoleMessage();
}

void AdminConsoleLegacyView::SendConsoleMessage() {
  m_inputField->Focus();
  const std::string text = m_inputField->GetText();
  m_inputField->SetText("");
  SplitTextOutput(text);
  if (RunHere(text)) return;
  const auto show = [this](const ResAdminConsole& _reply) {
    if (!_reply.output.empty()) SplitTextOutput(_reply.output);
    AdminManager::CompleteCheat(_reply);
  };
  AdminManager::Instance().Send_AdminConsole(text, {this, show});
}

static void ShowQuestEvent(const std::string& _command) {
  const std::vector<std::string_view> words = Cells::Split(_command, ";");
  const int32_t id = words.size() > 1 ? ParseNumber<int32_t>(words[1]).value_or(0) : 0;
  const auto row = TableManager::QuestEvent::GetBase(id);
  if (row) Screens::Get().Open("QuestEventPopup_" + ToText(row->Type), GuiLayer::Layer3, {id});
}

// What the game does by itself; anything else is for the server.
bool AdminConsoleLegacyView::RunHere(const std::string& _text) {
  const std::string command = LowerCase(TrimBlanks(_text));
  const auto has = [&command](const char* _word) { return command.find(_word) != command.npos; };
  if (has("repeatbattle") || has("pvp")) {  // fights want the screen for themselves
    GetNode().GetInParents<GuiBase>()->OnExit();
    if (has("repeatbattle")) RepeatBattles::Instance().SetRepeatMode(_text);
    else PVPManager::Instance().SetGame_NextPVP(has("pvpfast"));
    return true;
  }
  if (has("battletest")) {
    AdminManager::Instance().ToggleTestLog();
    return true;
  }
  if (command == "invincible") {
    BattleManager& battle = BattleManager::Instance();
    battle.SetInvincibleMode(!battle.IsInvincibleMode);
    return true;
  }
  if (has("questevent")) ShowQuestEvent(command);
  return false;
}

void AdminConsoleLegacyView::SplitTextOutput(const std::string& _msg) {
  Node& content = m_scrollRect->GetNode().Child(0);
  for (size_t begin = 0; begin <= _msg.size();) {
    const size_t end = std::min(_msg.find('\n', begin), _msg.size());
    if (m_textList.size() < MostLines) {
      m_textList.emplace_back(&m_textBase->Copy<LocalizeString>(content));
    } else {
      m_textList.push_back(m_textList.front());
      m_textList.pop_front();
      m_textList.back()->GetNode().SetParent(content);
    }
    m_textList.back()->SetCustomText(Literal(_msg.substr(begin, end - begin)));
    begin = end + 1;
  }
  m_scrollRect->SetShare({0, 1});
}
