#pragma once
#include <atomic>
#include <string>
#include <thread>
#include <vector>

// Stands between games and a server, as on many a rented computer, and has the faults of such a place.
class Proxy {
 public:
  explicit Proxy(int _serverPort);
  ~Proxy();
  std::string Address() const { return "http://127.0.0.1:" + std::to_string(m_port); }

  void SetAway(bool _isAway) { m_isAway = _isAway; }          // the server starts again: lines end, and requests are answered with 502
  void SetSilent(bool _isSilent) { m_isSilent = _isSilent; }  // nothing passes, and nobody is told; such lines never come back
  void CloseHubs(int _code) { m_closing = _code; }            // it is reloaded itself, and says so

 private:
  struct Line {
    int game, server;  // sockets; -1: there is none
    bool isHub = false, isDead = false;
  };
  void Run();
  void Accept();
  void Pass(Line& _line, int _from, int _to);
  void Close(Line& _line) const;

  const int m_serverPort;
  int m_socket, m_port;
  std::vector<Line> m_lines;
  std::atomic<bool> m_isAway = false, m_isSilent = false, m_isOver = false;
  std::atomic<int> m_closing = 0;
  std::thread m_thread;
};
