#pragma once
#include "net/hub_connection.hpp"

#include <optional>

// Keeps up a connection to a hub. One that breaks comes back after a second, later at longer intervals, for ever. One that the
// server has ended stays away until the next Connect.
class HubClient {
 public:
  explicit HubClient(const char* _name) : m_name(_name) {}  // for the log

  void Connect(const std::string& _address, Action<> _onOpen, Action<const std::string&> _onMessage);
  void Close();
  void Update(double _seconds);  // each frame
  bool IsOpen() const { return m_connection && m_connection->IsOpen(); }
  template <class T>
  void Send(const T& _message) {
    if (m_connection) m_connection->Send(_message);
  }

 private:
  void Open();

  const char* m_name;
  std::optional<WebAddress> m_address;
  Action<> m_onOpen;
  Action<const std::string&> m_onMessage;
  std::unique_ptr<HubConnection> m_connection;
  std::optional<double> m_untilNext;  // seconds to the next attempt
  double m_pause = 1;
};
