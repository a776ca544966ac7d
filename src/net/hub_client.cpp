#include "net/hub_client.hpp"

#include "base/errors.hpp"

#include <algorithm>

namespace {
constexpr double FirstPause = 1, LongestPause = 30;
}

void HubClient::Connect(const std::string& _address, Action<> _onOpen, Action<const std::string&> _onMessage) {
  m_address = WebAddress::Read(_address);
  m_onOpen = std::move(_onOpen);
  m_onMessage = std::move(_onMessage);
  m_pause = FirstPause;
  Open();
}

void HubClient::Close() {
  m_connection.reset();
  m_untilNext.reset();
}

void HubClient::Open() {
  Close();
  if (!m_address) return LogInfo(std::string(m_name) + " has no address");
  const auto opened = [this] {
    LogInfo(std::string("Success Connected ") + m_name + ".");
    m_pause = FirstPause;
    m_onOpen();
  };
  const auto ended = [this] {
    LogInfo(std::string("Close ") + m_name + ".");
    Close();
  };
  const auto lost = [this](const std::string& _error) {
    LogInfo(std::string(m_name) + " Error : " + _error);
    m_connection.reset();
    m_untilNext = m_pause;
    m_pause = std::min(m_pause * 2, LongestPause);
  };
  m_connection = std::make_unique<HubConnection>(*m_address, HubConnection::Actions{opened, m_onMessage, ended, lost});
}

void HubClient::Update(double _seconds) {
  if (m_connection) return m_connection->Poll();
  if (!m_untilNext) return;
  *m_untilNext -= _seconds;
  if (*m_untilNext <= 0) Open();
}
