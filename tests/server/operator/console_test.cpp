#include "server/test_server.hpp"

#include "net/protocol/social_requests.hpp"
#include "server/people/accounts.hpp"

namespace {
ResAdminConsole Type(TestClient& _client, const std::string& _input) {
  ReqAdminConsole request;
  request.input = _input;
  return _client.Ask(Admin_Console, request);
}
}

TEST(Console, DoesWhatItSays) {
  TestServer server;
  TestClient client(server);
  client.SignIn("boss");
  client.Load();
  struct Case {
    std::string input;
    bool applies;
    std::string says;  // somewhere in its answer
  };
  for (const Case& each : {Case{"setcurrency; gold ;12B 345A", true, "12345000"},
                           Case{"SETCURRENCY;Cash;12A 345", true, "12345"},
                           Case{"SETCURRENCY;Cash;1.5B", true, "1500000"},
                           Case{"SETCURRENCY;Cash;-5", false, "amount"},
                           Case{"SETCURRENCY;Cash;5ZZZ", false, "amount"},
                           Case{"SETCURRENCY;Cash;1.2.3A", false, "amount"},
                           Case{"SETCURRENCY;Cash;12 345", false, "amount"},
                           Case{"SETCURRENCY;Nothing;5", false, "currency"},
                           Case{"GETWEALTH;Currency,Gold,5||Equip,9,2", true, "Equip,9,2"},
                           Case{"GETWEALTH;Equip,424242,2", false, "the tables hold no"},
                           Case{"GETWEALTH;nonsense", false, ""},
                           Case{"GETWEALTH;Equip,9,-1", false, "how many"},
                           Case{"GETWEALTH;Gold", false, "how many"},
                           Case{"GETWEALTH;DropPool,114,2000000000", false, "at most"},
                           Case{"SETEQUIPLV;9;100000", true, "nearest"},
                           Case{"SETSKILLLV;424242;3", false, "no such"},
                           Case{"SETADMISSIONTICKET;EquipmentDungeon;7", true, "7"},
                           Case{"SETTRIAL;30", true, "30"},
                           Case{"SETOVERLEAPLV;2", true, "2"},
                           Case{"SETOFFLINE;30;500", true, "30"},
                           Case{"HELP", true, "SETCURRENCY;currency;amount"},
                           Case{"NOW", true, "2026-12-23 12"},
                           Case{"SETPING;20000", true, "answers wait 9000 ms"},
                           Case{"PING", true, "9000"},
                           Case{"", false, "HELP"},
                           Case{"BAKECAKE", false, "HELP"},
                           Case{"GENMANASTONE", false, "no mana stones"},
                           Case{"SETDUNGEONID;Shop;5", false, "no floors"},
                           Case{"SETDUNGEONID;BossBattle;-4", true, "nearest"},
                           Case{"SETRANK;Trial;5", false, "SETTRIAL"},
                           Case{"CLEARQUEST;QG_060", false, "not there yet"},
                           Case{"SETSKILLMAX", false, "missing"},
                           Case{"LOADPLAYER;nobody", false, "no copy"},
                           Case{"SETATTENDANCE;99;3", false, "calendar"}}) {
    const ResAdminConsole answer = Type(client, each.input);
    EXPECT_EQ(answer.apply, each.applies) << each.input << ": " << answer.output;
    EXPECT_NE(answer.output.find(each.says), std::string::npos) << each.input << ": " << answer.output;
  }
  const ResAccountFirst all = client.Load();
  EXPECT_EQ(all.currency.at(CurrencyType::Gold), 12345005);
  EXPECT_EQ(all.stage.curstageid, 31);
  EXPECT_EQ(all.offlineminute, 30);
  EXPECT_EQ(server.Parts().players.Look(all.player.playerid).tally.at("MonsterKill"), 500);
}

TEST(Console, MovesTheClockOfEverybody) {
  TestServer server;
  TestClient client(server);
  client.SignIn("boss");
  client.Load();
  Type(client, "FUTURE;0.5");
  EXPECT_EQ(ErrorCode(client.Ask(Account_Sync).result), ErrorCode::EXPIRED_TOKEN);
  server.Start();
  client.SignIn("boss");
  EXPECT_EQ(client.Load().offlineminute, 720);
  Type(client, "GETPOST;Gold,5");
  EXPECT_EQ(client.Ask(Post_Enter).generalPost.size(), 2u);
  EXPECT_TRUE(Type(client, "NEWPLAYER").apply);
  client.SignIn("boss");
  EXPECT_EQ(client.Load().player.playerid, 1002);
}

TEST(Console, DisguisesWithoutATrace) {
  TestServer server;
  TestClient rich(server), client(server, "other");
  rich.SignIn("rich");
  rich.Load();
  Type(rich, "SETCURRENCY;Gold;777");
  client.SignIn("boss");
  client.Load();
  EXPECT_FALSE(Type(client, "SETFAKEPLAYER;4242").apply);
  EXPECT_TRUE(Type(client, "setfakeplayer;1001").apply);
  EXPECT_EQ(client.Load().currency.at(CurrencyType::Gold), 777);
  Type(client, "SETCURRENCY;Gold;5");
  EXPECT_EQ(client.Load().currency.at(CurrencyType::Gold), 777);
  EXPECT_TRUE(Type(client, "setfakeplayer;current").apply);
  EXPECT_EQ(client.Load().currency[CurrencyType::Gold], 0);
  EXPECT_EQ(rich.Load().currency.at(CurrencyType::Gold), 777);
}

TEST(Console, IsForAdministratorsAlone) {
  TestServer server(false);
  TestClient client(server);
  client.SignIn("0123456789abcdef0123456789abcdef");
  client.Load();
  EXPECT_EQ(ErrorCode(Type(client, "NOW").result), ErrorCode::NOT_ADMIN_ACCOUNT);
  Server::Accounts::MakeAdministrator(server.Parts(), 1001);
  EXPECT_TRUE(Type(client, "NOW").apply);
}
