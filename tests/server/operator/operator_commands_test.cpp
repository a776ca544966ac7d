#include "server/operator/operator_commands.hpp"

#include "net/protocol/social_requests.hpp"
#include "server/people/admission.hpp"
#include "server/test_server.hpp"

// Beside a running server, and whoever plays notices.
TEST(Operator, FindsBansWritesAndTidies) {
  TestServer server(false);
  TestClient client(server), gone(server, "gone"), strong(server, "strong");
  const auto obey = [&](std::string_view _name, std::deque<std::string> _words) {
    Server::Settings settings = server.settings;
    settings.clock = server.Parts().clock.Now();
    Server::Application beside(server.Folder(), settings, Server::Application::Role::Errand);
    const auto commands = Server::OperatorCommand::All();
    Server::Arguments words(std::move(_words));
    return std::ranges::find(commands, _name, &Server::OperatorCommand::name)->run(beside.Parts(), words);
  };
  const auto code = [](const auto& _reply) { return ErrorCode(_reply.result); };
  gone.SignIn("somebody who never came back");
  gone.Load();
  strong.SignIn("somebody who cleared a trial");
  const int64_t lasting = strong.Load().player.playerid;
  server.Change(lasting, [](Server::PlayerState& _state) { _state.stage.clearstageid = 1; });
  server.Wait(40 * 86400);
  client.SignIn("somebody who is here");
  const SPlayer who = client.Load().player;
  const std::string id = std::to_string(who.playerid);

  EXPECT_NE(obey("--find", {who.nickname}).find("player " + id), std::string::npos);
  EXPECT_NE(obey("--find", {"nobody"}).find("nobody"), std::string::npos);
  for (const char* useless : {"1", "x", "99999999999"}) EXPECT_THROW(obey("--ban", {useless, "3", "loud"}), BadInput) << useless;

  obey("--mail", {id, "Hello; you", "Text", "FreeCash,50"});
  EXPECT_THROW(obey("--mail", {id, "Hello", "Text", "Equip,424242,1"}), BadInput);
  const List<SPost> letters = client.Ask(Post_Enter).generalPost;
  ASSERT_EQ(letters.size(), 2u);
  EXPECT_EQ(letters[1].title, "Hello; you");

  obey("--ban", {id, "3", "loud"});
  EXPECT_EQ(code(client.Ask(Account_Sync)), ErrorCode::NEED_RELOGIN_BY_ADMIN);
  obey("--unban", {id});
  EXPECT_EQ(code(client.Ask(Account_Sync)), ErrorCode::SUCCESS);
  obey("--maintenance", {"0"});
  EXPECT_FALSE(Server::Accounts::Maintenance(server.Parts())) << "nobody was kept out, and nobody gets a letter for it";
  obey("--maintenance", {"60", "New oil"});
  EXPECT_EQ(code(client.Ask(Account_Sync)), ErrorCode::NEED_RELOGIN_BY_MAINTENANCE);
  obey("--maintenance", {"0"});
  EXPECT_EQ(code(client.Ask(Account_Sync)), ErrorCode::SUCCESS);
  server.settings.clock = server.settings.clock->AddSeconds(-600);
  server.Start();
  EXPECT_EQ(code(client.Ask(Account_Sync)), ErrorCode::SUCCESS) << "also when the clock is put right afterwards";

  obey("--tidy", {"30"});
  EXPECT_EQ(server.Parts().players.Look(lasting).player.playerid, lasting);
  auto rows = server.Parts().database.Query("select count(*) from accounts");
  rows.Next();
  EXPECT_EQ(rows.Number(0), 2) << "who cleared nothing and was long away is gone";
}
