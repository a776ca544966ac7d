#pragma once
#include <functional>
#include <list>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

// A web server on this computer that answers as a test wants: whole, cut off or not at all. Each caller has a thread.
class LocalServer {
 public:
  struct Request {
    std::string path;
    std::string text;                           // as it came, headers and body
    std::function<bool(std::string_view)> say;  // at once, before the answer; false when the caller has gone
    std::function<std::string()> listen;        // what the caller sends later; empty when he has gone
  };
  using Answer = std::function<std::string(const Request& request)>;  // as it goes out; an empty one hangs up

  explicit LocalServer(Answer _answer, std::string _host = "127.0.0.1");
  ~LocalServer();
  std::string Place() const { return m_host + ":" + std::to_string(m_port); }
  std::string Address() const { return "http://" + Place(); }
  std::vector<std::string> TakePaths();  // what was asked for since the last call

  static std::string Ok(const std::string& _body, const std::string& _headers = "");

 private:
  struct Caller {
    int socket;
    std::thread thread;
  };
  void Run();
  void Serve(int _caller);

  Answer m_answer;
  std::string m_host;
  int m_socket;
  int m_port;
  std::mutex m_mutex;
  std::vector<std::string> m_paths;
  std::list<Caller> m_callers;
  std::thread m_thread;
};
