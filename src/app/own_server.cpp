#include "app/own_server.hpp"

#include "base/errors.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

OwnServer::OwnServer(std::filesystem::path _dataFolder, bool _isForScript) : m_folder(std::move(_dataFolder)), m_isForScript(_isForScript) {
  Look();  // it starts while our mark is shown
}

std::string OwnServer::Address() {
  Look();
  if (!m_fault.empty()) throw std::runtime_error(std::exchange(m_fault, {}));
  return m_isAwaited ? "" : "http://127.0.0.1:" + std::to_string(m_port);
}

bool OwnServer::IsAwaited() {
  if (m_isAwaited) Look();
  return m_isAwaited;
}

void OwnServer::OnLineLost() {
  m_hasFallen = true;
  Look();
  if (!m_fault.empty()) LogInfo("the game's server: " + std::exchange(m_fault, {}));
}

bool OwnServer::HasGoneBack() {
  if (IsAwaited() || !m_hasFallen) return false;
  m_hasFallen = false;
  return std::filesystem::exists(CopyTimeFile());
}

void OwnServer::Look() {
  if (!m_fault.empty()) return;  // nobody has heard it yet
  m_isAwaited = true;
  try {
    Follow();
  } catch (const std::exception& error) {  // such as a folder in which nobody may write
    m_fault = error.what();
  }
  if (m_fault.empty() && m_isAwaited) return;
  m_isAwaited = false;
  m_output.reset();
  m_isLooking.reset();
}

void OwnServer::Follow() {
  // The last server may still be ending. Another game may be starting one: the look itself takes the server's lock for a moment.
  if (!Hold(m_isThere, "clients", FileLock::Shared) || !Hold(m_isLooking, "start", FileLock::Alone)) return;
  if (!m_output && !IsRunning()) {
    m_isThere.reset();  // the folder may have been deleted while we played, and a new server sees only what is there now
    if (!Hold(m_isThere, "clients", FileLock::Shared)) return;
    Start();
  }
  if (m_output && m_output->HasEnded()) {
    const std::string reason = m_output->LastLine();
    m_output.reset();
    if (std::exchange(m_port, 0) != 0) return;  // somebody else may have its port now
    throw std::runtime_error(reason.empty() ? (m_folder / "server.log").string() : reason);
  }
  const std::optional<int> port = ReadPort();
  m_isAwaited = !port;
  m_port = port.value_or(m_port);
}

bool OwnServer::Hold(std::optional<FileLock>& _lock, const char* _name, FileLock::Kind _kind) const {
  if (!_lock) _lock.emplace(m_folder / _name, _kind, false);
  if (!_lock->IsHeld()) _lock.reset();
  return _lock.has_value();
}

bool OwnServer::IsRunning() const { return !FileLock(m_folder / "lock", FileLock::Alone, false).IsHeld(); }

std::optional<int> OwnServer::ReadPort() const { return ParseNumber<int>(ReadFileIfThere(m_folder / "port").value_or("")); }

void OwnServer::Start() {
  std::error_code error;
  std::filesystem::remove(m_folder / "port", error);
  std::vector<std::string> words{Paths::Program() / "wickwarden-server", "--data", m_folder, "--while-played"};
  if (m_isForScript) words.insert(words.end(), {"--development", "--clock", ScriptClock});
  if (m_port != 0) words.insert(words.end(), {"--port", std::to_string(m_port)});
  if (!StartProgram(words, &m_output.emplace())) throw std::runtime_error(words[0] + " is missing");
}

std::string OwnServer::TakeCopyTime() {
  const std::string time = ReadFileIfThere(CopyTimeFile()).value_or("");
  std::error_code error;
  std::filesystem::remove(CopyTimeFile(), error);
  return time;
}
