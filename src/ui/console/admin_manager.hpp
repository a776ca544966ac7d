#pragma once
#include "base/action.hpp"
#include "battle/objects/battle_log.hpp"
#include "core/singleton_component.hpp"
#include "net/protocol/account_requests.hpp"

// Opens the console for those whom the server lets in, runs their commands, and brings the game up to date with what they changed.
class AdminManager : public SingletonComponent<AdminManager> {
 public:
  static bool IsAdmin();
  void Send_AdminConsole(const std::string& _msg, Action<const ResAdminConsole&> _onCallback);
  static void CompleteCheat(const ResAdminConsole& _reply);
  void ToggleTestLog();  // what every skill did meanwhile is written to the log at its end

 private:
  void OnFrame() override;
  void ReleaseInstance() override;
  bool IsClientCheat(const std::string& _msg, const Action<const ResAdminConsole&>& _onCallback);
  std::unique_ptr<BattleLog> m_testLog;

  FIELDS(AdminManager, SingletonComponent<AdminManager>);
};
