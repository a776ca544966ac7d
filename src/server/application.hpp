#pragma once
#include "base/file.hpp"
#include "server/operator/hourly_report.hpp"
#include "server/people/boards.hpp"
#include "server/people/chat_hub.hpp"
#include "server/store/copies.hpp"
#include "server/web/archives.hpp"
#include "server/web/callers.hpp"
#include "server/web/game_hub.hpp"
#include "server/web/request_server.hpp"
#include "server/web/web_server.hpp"

#include <filesystem>

namespace Server {

// The whole server over one data folder. FOLDER/port names the port once it listens.
class Application {
 public:
  enum class Role {
    Server,
    OwnServer,  // of a player: it ends with the last game that holds a lock on FOLDER/clients
    Errand      // of the operator, also beside a running server
  };
  Application(const std::filesystem::path& _folder, const Settings& _settings, Role _role);
  void Run();
  WebAnswer Answer(const WebRequest& _request);  // what Run does with each
  void EverySecond();                            // what falls due without a request
  Services& Parts() { return m_services; }

 private:
  static std::filesystem::path Prepare(const std::filesystem::path& _folder, Role _role);
  void Follow();
  void OpenAreas();
  bool IsOver();
  std::string WhyItEnds(int _signal) const;
  void LeaveFolder();
  bool MustHeal() const { return m_role == Role::OwnServer && m_database.IsDamaged(); }  // the game starts it again, and a copy takes over
  bool BeginSaving();
  bool EndSaving();
  void SaveWhatFellDue();
  void NotePort();
  void TellStart();
  int64_t CountPlayers();

  const std::filesystem::path m_folder;
  Archives m_archives;  // first of all, since settings are checked by the tables
  Settings m_settings;
  const Role m_role;
  Database m_database;
  DailyCopies m_copies;
  Clock m_clock;
  PlayerStore m_players;
  Callers m_callers;
  std::unique_ptr<WebServer> m_web;  // before the hubs: their lines end first
  Services m_services;
  Boards m_boards;
  GameHub m_gameHub;
  ChatHub m_chatHub;
  RequestServer m_requests;
  std::optional<Transaction> m_saving;   // of all requests that came in together
  std::optional<FileLock> m_lastClient;  // no game can join any more
  bool m_wasMaintenance = false, m_hasPlayers = false;
  HourlyReport m_report;
};

}
