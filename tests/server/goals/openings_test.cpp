#include "server/goals/openings.hpp"

#include "server/test_server.hpp"

namespace {

using enum ServerChangeType;
namespace Openings = Server::Openings;

class OpeningsTest : public testing::Test {
 protected:
  void At(DateTime _time) {
    server.settings.clock = _time;
    server.Start();
  }
  std::string Running(ServerChangeType _kind, double _late = 0) {
    std::string text;
    for (const Server::Opening& run : Openings::Running(server.Parts(), _kind, _late))
      text += std::to_string(run.id) + " until " + run.end.Format("MM-dd HH") + ";";
    return text;
  }
  std::vector<int64_t> Told() {
    server.application->EverySecond();
    std::vector<int64_t> kinds;
    for (auto rows = server.Parts().database.Query("select distinct type from pushes order by type"); rows.Next();)
      kinds.push_back(rows.Number(0));
    server.Parts().database.Run("delete from pushes");
    return kinds;
  }

  TestServer server;
};

TEST_F(OpeningsTest, FollowTheCalendar) {
  const struct {
    DateTime time;
    std::string quests, shops, hotTimes;
  } moments[] = {
      {{2026, 11, 30, 23, 59, 59}, "", "", ""},
      {{2026, 12, 1}, "1 until 12-15 00;", "4 until 12-15 00;", ""},
      {{2026, 12, 14, 23, 59, 59}, "1 until 12-15 00;", "4 until 12-15 00;", ""},
      {{2026, 12, 15}, "", "", ""},
      {{2026, 12, 19, 17, 59, 59}, "2 until 12-26 00;", "", ""},
      {{2026, 12, 19, 18}, "2 until 12-26 00;", "", "1 until 12-19 22;"},  // Saturday
      {{2026, 12, 20, 21, 59, 59}, "2 until 12-26 00;", "", "1 until 12-20 22;"},
      {{2026, 12, 20, 22}, "2 until 12-26 00;", "", ""},
      {{2026, 12, 21, 20}, "2 until 12-26 00;", "", ""},
  };
  for (const auto& moment : moments) {
    At(moment.time);
    EXPECT_EQ(Running(Questeventbasic), moment.quests) << moment.time.ToString();
    EXPECT_EQ(Running(Shop), moment.shops) << moment.time.ToString();
    EXPECT_EQ(Running(Hottime), moment.hotTimes) << moment.time.ToString();
  }
  At({2026, 12, 15, 0, 59, 59});
  EXPECT_EQ(Running(Questeventbasic, Server::LateGuests), "1 until 12-15 00;");
  At({2026, 12, 15, 1});
  EXPECT_EQ(Running(Questeventbasic, Server::LateGuests), "");
}

TEST_F(OpeningsTest, AdministratorsOpenAndClose) {
  At({2026, 12, 19, 18, 30});
  EXPECT_FALSE(Openings::Close(server.Parts(), Questeventbasic, 1));
  Openings::Open(server.Parts(), Questeventbasic, 1, 5 * 3600);
  EXPECT_EQ(Running(Questeventbasic), "1 until 12-19 23;2 until 12-26 00;");
  EXPECT_TRUE(Openings::Close(server.Parts(), Questeventbasic, 2));  // the calendar's own
  EXPECT_EQ(Running(Questeventbasic), "1 until 12-19 23;");
  Openings::Open(server.Parts(), Hottime, 1, 7200, 200);
  EXPECT_EQ(Openings::Find(server.Parts(), Hottime, 1)->value, 200);
  At({2026, 12, 20, 18});
  EXPECT_EQ(Running(Questeventbasic), "");
  EXPECT_EQ(Openings::Find(server.Parts(), Hottime, 1)->value, 50);
  At({2027, 1, 16});
  EXPECT_EQ(Running(Questeventbasic), "2 until 01-26 00;");
}

TEST_F(OpeningsTest, EverybodyHearsOfChangesOnceAlsoAfterAFall) {
  TestClient(server).SignIn("somebody");
  At({2026, 12, 14, 12});
  EXPECT_TRUE(Told().empty());
  At({2026, 12, 15});
  EXPECT_EQ(Told(), (std::vector<int64_t>{1, 4}));
  EXPECT_TRUE(Told().empty());
  Openings::Open(server.Parts(), Hottime, 1, 60, 50);
  EXPECT_EQ(Told(), (std::vector<int64_t>{3}));
  At({2026, 12, 15, 0, 1});
  EXPECT_EQ(Told(), (std::vector<int64_t>{3}));
}

}
