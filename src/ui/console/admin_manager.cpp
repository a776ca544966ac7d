#include "ui/console/admin_manager.hpp"

#include "balance/cells.hpp"
#include "base/unicode.hpp"
#include "battle/battle_manager.hpp"
#include "core/game_manager.hpp"
#include "core/load_task_manager.hpp"
#include "engine/input/input.hpp"
#include "growth/player_growth.hpp"
#include "net/account_data_manager.hpp"
#include "net/network_manager.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/main/load_task_login.hpp"
#include "ui/main/main_interface_popup.hpp"

REGISTER(Component, AdminManager);

namespace {
constexpr size_t Hand = 4;  // fingers that open the console where there are no keys

bool MustRestart(ServerCheatKey _key) {
  using enum ServerCheatKey;
  return _key == FUTURE || _key == SETOFFLINE || _key == NEWPLAYER || _key == LOADPLAYER;
}

// Everything that the game shows of the player may have changed.
bool MustReload(ServerCheatKey _key) {
  using enum ServerCheatKey;
  constexpr ServerCheatKey others[] = {NEWQUEST,      CLEARQUEST,    BUYGACHA,         SETGACHALV,     SETDUNGEONID,
                                       CLEANPASS,     CLEANADBUFF,   SKIPGUIDE,        UNLOCKSURPRISE, LOCKSURPRISE,
                                       CLOSESURPRISE, SETATTENDANCE, NEWATTENDANCE,    OPENATTENDANCE, CLOSEATTENDANCE,
                                       NEWQEB,        CLEARQEB,      SETPROFICIENCYLV, GETSKIN,        NEWSKIN};
  return (_key >= SETCURRENCY && _key <= SETCOMPANIONDUNGEONSTAGE) || (_key >= SETEQUIPSPECIALHOLD && _key <= SETBOSSBATTLESCORE) ||
         std::ranges::find(others, _key) != std::end(others);
}
}

bool AdminManager::IsAdmin() { return AccountDataManager::Instance().IsAdministrator(); }

void AdminManager::OnFrame() {
  if (!IsAdmin()) return;
  GuiManager& gui = GuiManager::Instance();
  const bool isKey = Input::Get().WentDown(Key::Insert) || Input::Get().WentDown(Key::BackQuote);
  if (!isKey && Input::Get().Fingers().size() < Hand) return;
  if (gui.IsHideCamera()) return gui.SetActiveCameraAll(true);
  const Ref<GuiBase> console = gui.Find("AdminConsolePopup");
  if (!console) Screens::Get().Open("AdminConsolePopup", GuiLayer::Layer3);
  else if (isKey) console->OnExit();
}

void AdminManager::Send_AdminConsole(const std::string& _msg, Action<const ResAdminConsole&> _onCallback) {
  if (!IsAdmin() || IsClientCheat(_msg, _onCallback)) return;
  PlayerGrowth::Instance().Flush();  // the game may load the account anew
  ReqAdminConsole request;
  request.input = _msg;
  NetworkManager::Instance().Send(Admin_Console, NetworkWait::Hidden, request, std::move(_onCallback));
}

bool AdminManager::IsClientCheat(const std::string& _msg, const Action<const ResAdminConsole&>& _onCallback) {
  const std::string lower = LowerCase(_msg);
  const std::vector<std::string_view> words = Cells::Split(lower, ";");
  if (words.empty() || words[0] != "login") return false;
  ResAdminConsole reply;
  if (words.size() < 2) {
    reply.output = "Login;[guest id] must be given exactly";
    _onCallback(reply);
    return false;
  }
  const std::string guest(words[1]);
  reply.output = guest + " login succeeded";
  const auto finish = [reply, _onCallback] {
    if (const Ref<MainInterfacePopup> main = GuiManager::Instance().Find<MainInterfacePopup>()) main->Initialize();
    _onCallback(reply);
  };
  AccountDataManager::Instance().SetGuestID(guest);
  LoadTaskManager& tasks = LoadTaskManager::Instance();
  tasks.AddTask(std::make_shared<LoadTask_Login>());
  tasks.AddTaskCompleteEvent({this, finish});
  tasks.StartTask();
  return true;
}

void AdminManager::CompleteCheat(const ResAdminConsole& _reply) {
  const std::optional<ServerCheatKey> key = FromText<ServerCheatKey>(_reply.key);
  if (!_reply.apply || !key) return;
  if (MustRestart(*key)) GameManager::Restart(false);
  else if (MustReload(*key)) AccountDataManager::Instance().Send_AccountFirst();
}

void AdminManager::ToggleTestLog() {
  BattleManager& battle = BattleManager::Instance();
  if (!m_testLog) {
    m_testLog = std::make_unique<BattleLog>();
    battle.log = m_testLog.get();
    return;
  }
  battle.log = nullptr;
  for (const auto& [of, skill] : m_testLog->skills)
    LogInfo("unit " + std::to_string(of.first) + ", skill " + std::to_string(of.second) + ": " + std::to_string(skill.useCount) +
            " uses, " + std::to_string(skill.finalAttackCount) + " kills, " + skill.totalSkillDamages.ToString() + " damage, " +
            skill.totalDotDamages.ToString() + " over time, " + skill.totalSkillHeals.ToString() + " healed");
  m_testLog.reset();
}

void AdminManager::ReleaseInstance() {
  if (m_testLog && BattleManager::Exists()) BattleManager::Instance().log = nullptr;
}
