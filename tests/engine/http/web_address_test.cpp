#include "engine/http/web_address.hpp"

#include <gtest/gtest.h>

TEST(WebAddress, NamesTheServerThatARequestGoesTo) {
  const std::pair<const char*, const char*> cases[] = {
      {"http://lamp.example", "lamp.example"},
      {"http://lamp.example:5000/bundles?a", "lamp.example:5000"},
      {"https://lamp.example", "https://lamp.example"},
      {"wss://lamp.example/GameHub", "https://lamp.example"},
      {"ws://[::1]:5000/GameHub", "[::1]:5000"},
      {"localhost:5000", "localhost:5000"},
      {"moth.example/://lamp.example:5000", "moth.example"},
      {"http://lamp.example@moth.example", ""},
      {"http://127.0.0.1:1@moth.example", ""},
      {"ftp://lamp.example", ""},
      {"file:///etc/passwd", ""},
      {"http://lamp.example/a b", ""},
      {"ws://lamp.example/\r\nSET a b", ""},
      {"", ""},
  };
  for (const auto& [address, server] : cases) EXPECT_EQ(WebAddress::ServerOf(address), server) << address;
}
