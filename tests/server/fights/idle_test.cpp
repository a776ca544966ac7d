#include "server/test_server.hpp"

#include "growth/rules/hunt.hpp"
#include "net/protocol/social_requests.hpp"

namespace {

Currencies Drawn(const SGenArgs& _args, int32_t _kills) {  // as the game credits them
  Currencies currencies;
  for (int32_t kill = _args.killcount + 1; kill <= _args.killcount + _kills; kill++)
    for (const WealthValue& value : Hunt::KillRewards(1, _args.baseseed, kill, {}))
      if (value.type == WealthType::Currency) currencies[CurrencyType(value.id)] += value.amount;
  return currencies;
}

}

TEST(Idle, TheServerPaysWhatTheGameHasCredited) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  const ResAccountFirst before = client.Load();
  for (int32_t kills : {1, 0, 120, 79, 500, 300}) {  // reported in portions, as requests go out
    client.kills += kills;
    server.Wait(30);
    EXPECT_EQ(client.Ask(Account_Sync).result, 0);
  }
  const ResAccountFirst after = client.Load();
  EXPECT_EQ(after.genargs.killcount, 1000);
  EXPECT_EQ(ToJson(after.currency), ToJson(Drawn(before.genargs, 1000)));
}

TEST(Idle, NobodyKillsFasterThanTheFieldCan) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  client.Load();
  client.kills = 2000000000;
  client.Ask(Account_Sync);
  client.Ask(Account_Sync);
  EXPECT_EQ(client.Load().genargs.killcount, 200);
  client.kills = 2000000000;
  server.Wait(10);
  client.Ask(Account_Sync);
  EXPECT_EQ(client.Load().genargs.killcount, 400) << "the others wait for room; none is passed over";
  client.kills = -5;
  client.Ask(Account_Sync);
  EXPECT_EQ(client.Load().genargs.killcount, 400);
}

TEST(Idle, AStageThatTheTablesLostEndsNothing) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  server.Change(client.Load().player.playerid,
                [](Server::PlayerState& _state) { _state.stage.curstageid = _state.stage.clearstageid = 99999; });
  client.kills = 5;
  EXPECT_EQ(client.Ask(Account_Sync).result, 0);
  const ResAccountFirst after = client.Load();
  EXPECT_EQ(after.genargs.killcount, 0);
  EXPECT_LT(after.stage.curstageid, 99999);
  client.kills = 5;
  client.Ask(Account_Sync);
  EXPECT_EQ(client.Load().genargs.killcount, 5);
}

TEST(Idle, TimeAwayIsPaidOnce) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  client.Load();
  server.Wait(90 * 60 + 59);
  client.SignIn("somebody");
  EXPECT_EQ(client.Load().offlineminute, 90);
  const auto reward = client.Ask(Player_TakeOffline);
  EXPECT_EQ(reward.killcount, 2700);
  EXPECT_EQ(reward.gain.commons[0].amount / 2, reward.adrewards.commons[0].amount);
  EXPECT_EQ(client.Ask(Player_TakeOffline).killcount, 0);
  EXPECT_EQ(client.Ask(Player_TakeOfflineAd).killcount, 1350);
  EXPECT_EQ(client.Ask(Player_TakeOfflineAd).killcount, 0);
  const auto& tally = server.Parts().players.Look(client.Load().player.playerid).tally;
  EXPECT_FALSE(tally.contains("MonsterKill")) << "sleep achieves nothing";
  server.Wait(100 * 3600);
  client.SignIn("somebody");
  EXPECT_EQ(client.Load().offlineminute, 720);
}

// The line breaks during the film: the bonus waits for an hour. What comes until then adds to it.
TEST(Idle, TheBonusOfAFilmOutlivesTheLine) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  client.Load();
  const auto comeBackAfter = [&](int _minutes) {
    server.Wait(_minutes * 60);
    client.SignIn("somebody");
    return client.Load().offlineminute;
  };
  EXPECT_EQ(comeBackAfter(90), 90);
  const ResPlayerTakeOffline first = client.Ask(Player_TakeOffline);
  EXPECT_EQ(comeBackAfter(0), 90) << "so the window opens again";
  const ResPlayerTakeOffline again = client.Ask(Player_TakeOffline);
  EXPECT_TRUE(again.gain.commons.empty());
  EXPECT_EQ(ToJson(again.adrewards), ToJson(first.adrewards));
  EXPECT_EQ(comeBackAfter(30), 30);
  std::set<std::pair<WealthType, int32_t>> things;
  for (const WealthValue& each : client.Ask(Player_TakeOffline).adrewards.commons)
    EXPECT_TRUE(things.emplace(each.type, each.id).second) << each.Format() << " is listed twice";
  EXPECT_EQ(client.Ask(Player_TakeOfflineAd).killcount, 1350 + 450);
  EXPECT_EQ(comeBackAfter(0), 0);

  EXPECT_EQ(comeBackAfter(90), 90);
  client.Ask(Player_TakeOffline);
  EXPECT_EQ(comeBackAfter(61), 61);
  client.Ask(Player_TakeOffline);
  EXPECT_EQ(client.Ask(Player_TakeOfflineAd).killcount, 915) << "the older one is over";

  EXPECT_EQ(comeBackAfter(90), 90);
  client.Ask(Player_TakeOffline);
  for (int report = 0; report < 5; report++) {
    server.Wait(30);
    client.Ask(Account_Sync);
  }
  EXPECT_EQ(comeBackAfter(0), 0) << "who plays on wants no film";
}

TEST(Idle, ADayBeginsOnceAndWhenTheGameAsks) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  client.Load();
  const auto isNew = [&](DateTime _guess) {
    ReqPlayerUpdateAttend request;
    request.time = _guess;
    return std::holds_alternative<ResPlayerUpdateAttend_Normal>(client.Ask(Player_UpdateAttend, request));
  };
  const DateTime today(2026, 12, 23, 12), midnight(2026, 12, 24);
  EXPECT_FALSE(isNew(today));
  for (int minutes = 0; minutes < 715; minutes += 5) {  // a running game reports now and then
    server.Wait(300);
    client.Ask(Account_Sync);
  }
  EXPECT_FALSE(isNew(midnight)) << "five minutes early";
  server.Wait(270);
  EXPECT_TRUE(isNew(midnight.AddSeconds(5))) << "a clock a little ahead";
  EXPECT_FALSE(isNew(midnight.AddSeconds(5)));
  server.Wait(60);
  EXPECT_FALSE(isNew(midnight.AddSeconds(35))) << "it has begun already";
}
