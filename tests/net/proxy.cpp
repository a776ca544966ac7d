#include "net/proxy.hpp"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <stdexcept>
#include <string_view>

namespace {
sockaddr_in AtHome(int _port) {
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  address.sin_port = htons(static_cast<uint16_t>(_port));
  return address;
}
void Send(int _socket, std::string_view _bytes) { send(_socket, _bytes.data(), _bytes.size(), MSG_NOSIGNAL); }
}

Proxy::Proxy(int _serverPort) : m_serverPort(_serverPort), m_socket(socket(AF_INET, SOCK_STREAM, 0)) {
  sockaddr_in address = AtHome(0);
  socklen_t size = sizeof address;
  if (bind(m_socket, reinterpret_cast<sockaddr*>(&address), size) || listen(m_socket, 8)) throw std::runtime_error("no free port");
  getsockname(m_socket, reinterpret_cast<sockaddr*>(&address), &size);
  m_port = ntohs(address.sin_port);
  m_thread = std::thread([this] { Run(); });
}

Proxy::~Proxy() {
  m_isOver = true;
  m_thread.join();
  for (Line& line : m_lines) Close(line);
  close(m_socket);
}

void Proxy::Close(Line& _line) const {
  for (int* each : {&_line.game, &_line.server})
    if (const int socket = std::exchange(*each, -1); socket >= 0) close(socket);
}

void Proxy::Run() {
  while (!m_isOver) {
    const int closing = m_closing.exchange(0);
    for (Line& line : m_lines) {
      line.isDead |= m_isSilent;
      if (closing != 0 && line.isHub) {
        Send(line.game, std::string{'\x88', '\x02', static_cast<char>(closing >> 8), static_cast<char>(closing)});
        shutdown(line.game, SHUT_WR);
        line.isDead = true;
      }
      if (m_isAway && line.server >= 0) Close(line);
    }
    std::erase_if(m_lines, [](const Line& _line) { return _line.game < 0; });
    std::vector<pollfd> sockets{{m_socket, POLLIN, 0}};
    for (const Line& line : m_lines) sockets.insert(sockets.end(), {{line.game, POLLIN, 0}, {line.server, POLLIN, 0}});
    poll(sockets.data(), sockets.size(), 5);
    for (size_t number = 0; number < m_lines.size(); number++) {
      Line& line = m_lines[number];
      if (sockets[1 + 2 * number].revents) Pass(line, line.game, line.server);
      if (sockets[2 + 2 * number].revents && line.server >= 0) Pass(line, line.server, line.game);
    }
    if (sockets[0].revents) Accept();
  }
}

void Proxy::Accept() {
  Line line{accept(m_socket, nullptr, nullptr), -1};
  if (!m_isAway) {
    line.server = socket(AF_INET, SOCK_STREAM, 0);
    const sockaddr_in address = AtHome(m_serverPort);
    if (connect(line.server, reinterpret_cast<const sockaddr*>(&address), sizeof address)) Close(line);
  }
  m_lines.push_back(line);
}

void Proxy::Pass(Line& _line, int _from, int _to) {
  char buffer[65536];
  const ssize_t size = recv(_from, buffer, sizeof buffer, 0);
  if (size <= 0) return Close(_line);
  if (_line.isDead) return;
  const std::string_view bytes(buffer, static_cast<size_t>(size));
  _line.isDead = _to < 0;  // said once, however many pieces the request has
  if (_line.isDead) Send(_from, "HTTP/1.1 502 Bad Gateway\r\nConnection: close\r\nContent-Length: 0\r\n\r\n");
  else Send(_to, bytes);
  _line.isHub |= bytes.find("Upgrade: websocket") != bytes.npos;
}
