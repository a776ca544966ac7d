#include "app/own_server.hpp"

#include "app/start_program.hpp"
#include "base/errors.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

#include <thread>

namespace {
constexpr int MostWaits = 2000;  // of 5 ms
constexpr const char* ScriptClock = "2026-12-23T18:00:00";
}

OwnServer::OwnServer(std::filesystem::path _dataFolder, bool _isForScript)
    : m_folder(std::move(_dataFolder)), m_isForScript(_isForScript), m_isThere(m_folder / "clients", FileLock::Shared) {
  Watch();
}

bool OwnServer::IsRunning() const { return !FileLock(m_folder / "lock", FileLock::Alone, false).IsHeld(); }

std::optional<int> OwnServer::ReadPort() const { return ParseNumber<int>(ReadFileIfThere(m_folder / "port").value_or("")); }

void OwnServer::Watch() {
  // Only one game looks at a time, and until the server listens: the look itself takes the server's lock for a moment.
  if (!m_starting) m_starting.emplace(m_folder / "start");
  if (IsRunning()) m_starting.reset();
  else Start();
}

void OwnServer::Start() {
  std::error_code error;
  std::filesystem::remove(m_folder / "port", error);
  std::vector<std::string> words{Paths::Program() / "wickwarden-server", "--data", m_folder, "--while-played"};
  if (m_isForScript) words.insert(words.end(), {"--development", "--clock", ScriptClock});
  if (m_port != 0) words.insert(words.end(), {"--port", std::to_string(m_port)});
  if (!StartProgram(words)) LogError("the game's server is missing beside the program");
}

std::string OwnServer::Address() {
  for (int wait = 0; wait < MostWaits && !ReadPort(); wait++) std::this_thread::sleep_for(std::chrono::milliseconds(5));
  m_starting.reset();
  m_port = ReadPort().value_or(0);
  return "http://127.0.0.1:" + std::to_string(m_port);
}

void OwnServer::OnLineLost() {
  Watch();
  Address();
}

std::string OwnServer::TakeCopyTime() {
  const std::filesystem::path file = m_folder / "restored";
  const std::string time = ReadFileIfThere(file).value_or("");
  std::error_code error;
  std::filesystem::remove(file, error);
  return time;
}
