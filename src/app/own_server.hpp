#pragma once
#include "app/start_program.hpp"
#include "base/file.hpp"
#include "base/object.hpp"

#include <optional>

// The server beside the game, for players who join nobody else's. The first game starts it, others on this computer join it,
// and it ends when the last one has ended, whatever ended it: each game holds a lock that says that it is there.
class OwnServer : public Object {
 public:
  static constexpr const char* ScriptClock = "2026-12-23T18:00:00";  // when every script begins
  OwnServer(std::filesystem::path _dataFolder, bool _isForScript);   // for a script everybody has the console, and the clock is its own

  // Empty until the server listens: ask again. Throws why it does not start; whoever asks then, lets it try again.
  std::string Address();
  bool IsAwaited();            // somebody has asked, and there is no answer yet
  void OnLineLost();           // starts it again, on the same port, if it has fallen
  bool HasGoneBack();          // it came again with older players, since theirs were damaged; told once
  std::string TakeCopyTime();  // of the copy that took the place of damaged players, once; else empty

 private:
  void Look();
  void Follow();
  bool Hold(std::optional<FileLock>& _lock, const char* _name, FileLock::Kind _kind) const;
  bool IsRunning() const;
  void Start();
  std::optional<int> ReadPort() const;
  std::filesystem::path CopyTimeFile() const { return m_folder / "restored"; }

  const std::filesystem::path m_folder;
  const bool m_isForScript;
  std::optional<FileLock> m_isThere;      // as long as this game lasts
  std::optional<FileLock> m_isLooking;    // only one game at a time
  std::optional<ProgramOutput> m_output;  // of the server that this game has just started
  bool m_isAwaited = false, m_hasFallen = false;
  std::string m_fault;
  int m_port = 0;
};
