#include "server/web/web_server.hpp"

#include <gtest/gtest.h>

#include <stdexcept>

// Else a server whose disk is full for a moment stays when all games have ended.
TEST(WebServer, AsksAgainWhetherItIsOver) {
  Server::Callers callers;
  Server::WebServer server("127.0.0.1", 0, callers);
  int asked = 0;
  Server::WebWork work;
  work.isOver = [&] {
    if (++asked == 1) throw std::runtime_error("the disk is full");
    return true;
  };
  EXPECT_EQ(server.Run(work), 0);
  EXPECT_EQ(asked, 2);
}
