#pragma once
#include <filesystem>
#include <string>
#include <vector>

// A real server in a process and folder of its own.
class ServerProcess {
 public:
  explicit ServerProcess(std::vector<std::string> _options = {});
  ~ServerProcess();
  void Start();  // again on the same port, as games expect it
  void Kill();   // without any warning

  std::string Address() const { return "http://127.0.0.1:" + std::to_string(m_port); }
  int Port() const { return m_port; }
  const std::filesystem::path& Folder() const { return m_folder; }
  std::string Send(const std::string& _bytes) const;  // as they are; then listens until the server closes

 private:
  std::filesystem::path m_folder;
  std::vector<std::string> m_options;
  int m_port = 0;
  int m_process = 0;
};
