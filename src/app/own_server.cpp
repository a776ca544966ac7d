#include "app/own_server.hpp"

#include "app/start_program.hpp"
#include "base/errors.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

#include <thread>

namespace {
constexpr int MostWaits = 2000;  // of 5 ms
}

OwnServer::OwnServer(std::filesystem::path _folder) : m_folder(std::move(_folder)), m_isThere(m_folder / "clients", FileLock::Shared) {
  Watch();
}

bool OwnServer::IsRunning() const { return !FileLock(m_folder / "lock", FileLock::Alone, false).IsHeld(); }

std::optional<int> OwnServer::ReadPort() const { return ParseNumber<int>(ReadFileIfThere(m_folder / "port").value_or("")); }

void OwnServer::Watch() {
  if (IsRunning()) return;
  const FileLock starting(m_folder / "start.lock");  // two games may look at the same moment
  if (!IsRunning()) Start();
}

void OwnServer::Start() {
  std::error_code error;
  std::filesystem::remove(m_folder / "port", error);
  std::vector<std::string> words{Paths::Program() / "wickwarden-server", "--data", m_folder, "--while-played"};
  if (m_port != 0) words.insert(words.end(), {"--port", std::to_string(m_port)});
  if (!StartProgram(words)) return LogInfo("the game's server is missing beside the program");
  for (int wait = 0; wait < MostWaits && !IsRunning(); wait++) std::this_thread::sleep_for(std::chrono::milliseconds(5));
}

std::string OwnServer::Address() {
  for (int wait = 0; wait < MostWaits && !ReadPort(); wait++) std::this_thread::sleep_for(std::chrono::milliseconds(5));
  m_port = ReadPort().value_or(0);
  return "http://127.0.0.1:" + std::to_string(m_port);
}
