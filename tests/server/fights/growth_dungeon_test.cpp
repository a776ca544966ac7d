#include "net/protocol/mode_requests.hpp"
#include "server/test_server.hpp"

namespace {

class GrowthDungeonTest : public testing::Test {
 protected:
  GrowthDungeonTest() {
    client.SignIn("somebody");
    client.Load();
    for (const char* command : {"SETTRIAL;60", "SETADMISSIONTICKET;GrowDungeon;3"}) client.Say(command);
  }
  ResGrowDungeonFinish Run(bool _isWon, int32_t _kills, double _seconds) {
    client.Ask(GrowDungeon_Begin, ReqGrowDungeonBegin());
    server.Wait(_seconds);
    ReqGrowDungeonFinish request;
    request.playdata = PlayData(_isWon);
    request.killcount = _kills;
    request.win = _isWon;
    return client.Ask(GrowDungeon_Finish, request);
  }
  ResGrowDungeonAchievementReward Claim(int32_t _goal) {
    ReqGrowDungeonAchievementReward request;
    request.level = _goal;
    return client.Ask(GrowDungeon_AchievementReward, request);
  }

  TestServer server;
  TestClient client{server};
};

TEST_F(GrowthDungeonTest, KillsOfALostRunCountButOnlyTimeUpPays) {
  const ResGrowDungeonFinish lost = Run(false, 12, 20);
  EXPECT_EQ(lost.growdungeon.killcount, 12);
  EXPECT_EQ(lost.growdungeon.maxstep, 2);
  EXPECT_EQ(lost.ticketcount, 3);
  EXPECT_TRUE(lost.gain.IsEmpty());
  const ResGrowDungeonFinish won = Run(true, 7, 20);
  EXPECT_EQ(won.growdungeon.killcount, 12);  // the best run stays
  EXPECT_EQ(won.ticketcount, 2);
  EXPECT_FALSE(won.gain.IsEmpty());
}

TEST_F(GrowthDungeonTest, NobodyKillsFasterThanCanBe) { EXPECT_LE(Run(true, 100, 2).growdungeon.killcount, 20); }

TEST_F(GrowthDungeonTest, AGoalPaysOnceAndOnlyWhenItIsReached) {
  Run(true, 7, 20);
  EXPECT_NE(Claim(10).result, static_cast<int32_t>(ErrorCode::SUCCESS));
  EXPECT_FALSE(Claim(5).gain.IsEmpty());
  EXPECT_TRUE(Claim(5).gain.IsEmpty());
}

}
