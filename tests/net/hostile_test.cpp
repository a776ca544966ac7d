#include "net/protocol/account_requests.hpp"
#include "net/server_process.hpp"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <random>

namespace {

std::string Post(const std::string& _path, const std::string& _body, const std::string& _more = "Request-Number: ff-1\r\n") {
  return "POST /" + _path + " HTTP/1.1\r\nHost: x\r\nContent-Length: " + std::to_string(_body.size()) + "\r\n" + _more + "\r\n" + _body;
}
const std::string Login = Post("Account/Login", "ptoken=somebody&area=1&ptype=1&langcode=2");

}

TEST(Hostile, EveryOneIsRefusedAndOthersNoticeNothing) {
  const ServerProcess server;
  ASSERT_NE(server.Send(Login).find("\"token\""), std::string::npos);
  const std::string parts = "Request-Number: ff-1\r\nContent-Type: multipart/form-data; boundary=b\r\n", unreadable = "\"result\":10";
  std::vector<std::pair<std::string, std::string>> cases{
      // what is sent, what the answer holds
      {"", ""},
      {"GET", " 400 "},
      {"\x16\x03\x01\x02", " 400 "},  // somebody tries TLS
      {"POST /Account/Login HTTP/9.9\r\n\r\n", " 400 "},
      {"POST Account/Login HTTP/1.1\r\n\r\n", " 400 "},
      {"GET / HTTP/1.1\r\n\r\n", " 404 "},
      {"GET /bundles/../players.db HTTP/1.1\r\n\r\n", " 404 "},
      {"GET /bundles/%2e%2e%2fplayers.db HTTP/1.1\r\n\r\n", " 404 "},
      {"POST /Account/Login HTTP/1.1\r\nContent-Length: -1\r\n\r\n", " 400 "},
      {"POST /Account/Login HTTP/1.1\r\nContent-Length: 99999999999\r\n\r\n", " 413 "},
      {"POST /" + std::string(100000, 'a') + " HTTP/1.1\r\n\r\n", " 431 "},
      {Post("Account/Login", std::string(10 << 20, 'x')), " 413 "},
      {Post("Account/Login", "area=1", ""), " 400 "},
      {Post("Account/Login", "area=1", "Request-Number: -\r\n"), " 400 "},
      {Post("Account/Login", "area=1", "Request-Number: f-f\r\n"), " 400 "},
      {Post("Account/Login", "%"), unreadable},
      {Post("Account/Login", "area=1e9&&&=&="), unreadable},
      {Post("Account/Login", "x", parts), unreadable},
      {Post("Account/Login", "--b\r\n\r\n", parts), unreadable},
      {Post("Account/Login", "--b name=\"area\"\r\n\r\n1", parts), unreadable},
      {Post("Player/SetNickname", "hunt=0&token=1001' or 1=1 --&nickname=abc"), "\"result\":5"}};
  std::mt19937 random(1);
  for (int i = 0; i < 200; i++) {  // honest requests with damaged bytes
    std::string bytes = Login;
    for (int hit = 0; hit < 4; hit++) bytes[random() % bytes.size()] = static_cast<char>(random());
    cases.emplace_back(bytes + "\r\n\r\n", "");
  }
  for (const auto& [bytes, answer] : cases) EXPECT_NE(server.Send(bytes).find(answer), std::string::npos) << bytes.substr(0, 200);
  EXPECT_NE(server.Send(Login).find("\"token\""), std::string::npos);
}

TEST(Hostile, AThousandSilentConnectionsAreNoTrouble) {
  const ServerProcess server;
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(static_cast<uint16_t>(std::stoi(server.Address().substr(server.Address().rfind(':') + 1))));
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  std::vector<int> silent;
  for (int i = 0; i < 1000; i++) {
    silent.push_back(socket(AF_INET, SOCK_STREAM, 0));
    if (silent.back() < 0 || connect(silent.back(), reinterpret_cast<sockaddr*>(&address), sizeof address) != 0) break;
  }
  EXPECT_NE(server.Send(Login).find("\"token\""), std::string::npos);
  for (const int each : silent) close(each);
}
