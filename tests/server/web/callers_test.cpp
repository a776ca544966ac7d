#include "server/web/callers.hpp"

#include <gtest/gtest.h>

using Server::Callers;

TEST(Callers, AreKnownByTheirNetwork) {
  const Callers callers({"172.17.0.0/16", "fd00::/8"});
  struct Case {
    const char *address, *forwarded, *caller;
  };
  for (const Case& each :
       {Case{"203.0.113.7", "", "203.0.113.7"}, Case{"203.0.113.7", "198.51.100.1", "203.0.113.7"}, Case{"127.0.0.1", "", ""},
        Case{"::1", "", ""}, Case{"127.0.0.1", "10.0.0.9, 198.51.100.1", "198.51.100.1"}, Case{"::ffff:203.0.113.7", "", "203.0.113.7"},
        Case{"2001:db8:1:2:3:4:5:6", "", "2001:db8:1:2::"}, Case{"127.0.0.1", "127.0.0.1", ""},
        Case{"172.17.3.4", "198.51.100.1", "198.51.100.1"}, Case{"::ffff:172.17.3.4", "9.9.9.9, 198.51.100.1, fd00::7", "198.51.100.1"},
        Case{"172.17.3.4", "", ""}, Case{"172.18.0.1", "198.51.100.1", "172.18.0.1"}})
    EXPECT_EQ(callers.Of(each.address, each.forwarded), each.caller) << each.address << " " << each.forwarded;
}

TEST(Callers, GetNoMoreThanTheirShare) {
  Callers callers;
  const auto count = [&](const std::string& _caller, Callers::Limit _limit) {
    int allowed = 0;
    for (int i = 0; i < 200; i++) allowed += callers.Allows(_caller, _limit);
    return allowed;
  };
  EXPECT_EQ(count("a", Callers::NewAccounts), 100);
  EXPECT_EQ(count("a", Callers::LogLines), 10);
  EXPECT_EQ(count("a", Callers::ChatLines), 60);
  EXPECT_EQ(count("", Callers::ChatLines), 200) << "this machine itself";

  double wait = 0;
  for (int i = 0; i < 300; i++) wait = callers.WaitForRequest("a");
  EXPECT_NEAR(wait, 2, 0.2) << "a hundred a second, after a first burst of as many";
  EXPECT_EQ(callers.WaitForRequest("b"), 0);

  int connections = 0;
  while (callers.Connect("a") && connections < 1000) connections++;
  EXPECT_EQ(connections, 300);
  callers.Disconnect("a");
  EXPECT_TRUE(callers.Connect("a"));
}
