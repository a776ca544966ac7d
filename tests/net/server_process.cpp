#include "net/server_process.hpp"

#include "base/file.hpp"
#include "base/paths.hpp"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

ServerProcess::ServerProcess(std::vector<std::string> _options) : m_options(std::move(_options)) {
  std::string name = std::filesystem::temp_directory_path() / "wickwarden-XXXXXX";
  m_folder = mkdtemp(name.data());
  Start();
}

ServerProcess::~ServerProcess() {
  Kill();
  std::filesystem::remove_all(m_folder);
}

void ServerProcess::Start() {
  std::vector<std::string> words{
      Paths::Program() / "wickwarden-server", "--data", m_folder, "--development", "--port", std::to_string(m_port)};
  words.insert(words.end(), m_options.begin(), m_options.end());
  std::filesystem::remove(m_folder / "port");
  m_process = fork();
  if (m_process == 0) {
    setenv("XDG_STATE_HOME", m_folder.c_str(), 1);  // its log
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    execv(arguments[0], arguments.data());
    _exit(127);
  }
  while (!std::filesystem::exists(m_folder / "port")) {
    if (waitpid(m_process, nullptr, WNOHANG) != 0) throw std::runtime_error("the server ended at its start");
    usleep(200);
  }
  m_port = std::stoi(ReadFile(m_folder / "port"));
}

void ServerProcess::Kill() {
  kill(m_process, SIGKILL);
  waitpid(m_process, nullptr, 0);
}

std::string ServerProcess::Send(const std::string& _bytes) const {
  const int socket = ::socket(AF_INET, SOCK_STREAM, 0);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(static_cast<uint16_t>(m_port));
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  std::string answer;
  if (connect(socket, reinterpret_cast<sockaddr*>(&address), sizeof address) == 0) {
    for (size_t sent = 0; sent < _bytes.size();) {
      const ssize_t size = send(socket, _bytes.data() + sent, _bytes.size() - sent, MSG_NOSIGNAL);
      if (size <= 0) break;
      sent += static_cast<size_t>(size);
    }
    shutdown(socket, SHUT_WR);
    char buffer[4096];
    for (ssize_t size; (size = recv(socket, buffer, sizeof buffer, 0)) > 0;) answer.append(buffer, static_cast<size_t>(size));
  }
  close(socket);
  return answer;
}
