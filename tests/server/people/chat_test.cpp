#include "server/test_server.hpp"

#include "net/protocol/meta_requests.hpp"
#include "net/protocol/social_requests.hpp"

namespace {

class TestLine : public Server::HubLine {
 public:
  void Send(std::string _message) override { messages.push_back(std::move(_message)); }
  void End() override { isEnded = true; }
  template <class T>
  List<T> Take() {  // all messages of this kind
    List<T> taken{};
    for (const std::string& message : messages)
      if (NameOfHubMessage(message) == TypeOf<T>().name) taken.push_back(ReadHubMessage<T>(message));
    messages.clear();
    return taken;
  }
  std::vector<std::string> messages;
  bool isEnded = false;
};

// Somebody who sits in a chat channel.
struct Talker {
  Talker(TestServer& _server, const std::string& _name) : server(_server), client(_server, _name) {
    client.SignIn(_name);
    id = client.Load().player.playerid;
    Connect();
  }
  void Connect() {
    line = std::make_shared<TestLine>();
    ReqChathubLogin login;
    login.token = client.token;
    Tell(login);
    channel = line->Take<ResChathubLogin>()[0].countrych;
    Enter(channel);
  }
  template <class T>
  void Tell(const T& _message) {
    server.Parts().chatHub.Receive(line, WriteHubMessage(_message));
  }
  void Enter(int32_t _channel) {
    ReqChathubEnter enter;
    enter.type = ChatChannelType::Country;
    enter.countrycode = LanguageCode::KR;
    enter.channelid = _channel;
    Tell(enter);
  }
  void Say(const std::string& _text) {
    ReqChathubSend message;
    message.type = ChatChannelType::Country;
    message.context = _text;
    Tell(message);
  }
  std::vector<std::string> Heard() {
    std::vector<std::string> lines;
    for (const ResChathubSend& each : line->Take<ResChathubSend>()) lines.push_back(each.message.context);
    return lines;
  }
  TestServer& server;
  TestClient client;
  std::shared_ptr<TestLine> line;
  int64_t id = 0;
  int32_t channel = 0;
};

using Lines = std::vector<std::string>;

}

TEST(Chat, EverybodyInTheChannelHearsWhatIsSaid) {
  TestServer server;
  Talker ann(server, "ann"), ben(server, "ben");
  ann.Heard();
  ben.Heard();
  ann.Say("hello");
  const ResChathubSend heard = ann.line->Take<ResChathubSend>()[0];
  EXPECT_EQ(heard.message.context, "hello");
  EXPECT_GT(heard.message.player->rankposition, 0);
  EXPECT_EQ(ben.Heard(), Lines{"hello"});
  ben.Enter(7);
  ben.line->messages.clear();
  ann.Say("still here");
  EXPECT_EQ(ben.Heard(), Lines{});
  ben.Enter(ann.channel);
  const List<ResChathubEnter> entered = ben.line->Take<ResChathubEnter>();
  ASSERT_EQ(entered[0].messages.size(), 2u) << "what was missed, and the welcome; nothing twice";
  EXPECT_EQ(entered[0].messages[0].context, "still here");
  EXPECT_FALSE(entered[0].messages[1].player);
  ben.Enter(99);
  EXPECT_TRUE(ben.line->messages.empty()) << "the game would move on any answer";
}

TEST(Chat, LinesAreCleanedAndCounted) {
  TestServer server;
  Talker ann(server, "ann");
  ann.Heard();
  for (const auto& [said, heard] : {std::pair<std::string, std::string>{"gamemaster!", "**********!"},
                                    {"a\x01\u202E\nb", "ab"},
                                    {std::string(10000, 'x'), std::string(60, 'x')},
                                    {"game\x01master", "**********"}}) {
    ann.Say(said);
    EXPECT_EQ(ann.Heard(), Lines{heard});
  }
  for (const char* blank : {"   ", "\u00A0\u00A0", "\u3000\u200B"}) ann.Say(blank);
  ann.Say("five");
  ann.Say("six");
  ann.Say("seven");
  EXPECT_EQ(ann.Heard(), (Lines{"five", "six"}));
  ann.Connect();
  ann.Say("eight");
  EXPECT_EQ(ann.Heard(), Lines{}) << "a new line is no rest";
  server.Wait(12);
  ann.client.Ask(Account_Sync);
  ann.Say("again");
  EXPECT_EQ(ann.Heard(), Lines{"again"});
}

TEST(Chat, StrangersAndOldSessionsAreSentAway) {
  TestServer server;
  Talker ann(server, "ann");
  const auto stranger = std::make_shared<TestLine>();
  for (const char* message : {"", "{", "[]", R"({"name":"ReqChathubSend","data":{"type":1,"context":"hi"}})",
                              R"({"name":"ReqChathubLogin","data":{"token":"1001-x"}})"}) {
    stranger->isEnded = false;
    server.Parts().chatHub.Receive(stranger, message);
    EXPECT_TRUE(stranger->isEnded) << message;
    EXPECT_TRUE(stranger->messages.empty());
  }
  Talker ben(server, "ben");
  ReqChathubLogin login;
  login.token = ben.client.token;
  ann.Tell(login);
  EXPECT_TRUE(ann.line->isEnded) << "a line belongs to one player";
  ann.Connect();
  ann.client.SignIn("ann");
  EXPECT_TRUE(ann.line->isEnded);
}

TEST(Chat, AFaultBreaksTheLineSoThatTheGameComesBack) {
  TestServer server;
  Talker ann(server, "ann");
  server.Parts().database.RunScript("alter table chatlines rename to lost");
  EXPECT_FALSE(server.Parts().chatHub.Receive(ann.line, R"({"name":"ReqChathubSend","data":{"type":1,"context":"hi"}})"));
  EXPECT_FALSE(ann.line->isEnded) << "a clean end keeps the game away";
}

TEST(Chat, BlocksAreKept) {
  TestServer server;
  Talker ann(server, "ann"), ben(server, "ben");
  ReqChatBlockSet block;
  for (int64_t id : {ben.id, ben.id, ann.id, int64_t(77)}) {
    block.targetid = id;
    EXPECT_EQ(ToJson(ann.client.Ask(ChatBlock_Set, block).chatblockids), "[" + std::to_string(ben.id) + "]");
  }
  EXPECT_EQ(ann.client.Ask(ChatBlock_Enter).blockplayers.size(), 1u);
  ReqChatBlockUnset unblock;
  unblock.targetid = ben.id;
  EXPECT_EQ(ToJson(ann.client.Ask(ChatBlock_Unset, unblock).chatblockids), "[]");
}

TEST(GameHub, TellsWhatWasMissed) {
  TestServer server;
  TestClient client(server);
  client.SignIn("ann");
  const int64_t id = client.Load().player.playerid;
  const auto push = [&](ServerChangeType _type) {
    Server::Transaction transaction(server.Parts().database);
    server.Parts().gameHub.Push(id, _type);
    transaction.Commit();
  };
  push(ServerChangeType::Shop);
  push(ServerChangeType::Shop);
  const auto line = std::make_shared<TestLine>();
  ReqGamehubLogin login;
  login.token = client.token;
  server.Parts().gameHub.Receive(line, WriteHubMessage(login));
  EXPECT_EQ(line->Take<ResGamehubChange>().size(), 1u);
  push(ServerChangeType::Postbox);
  EXPECT_EQ(line->Take<ResGamehubChange>()[0].type, ServerChangeType::Postbox);
}

// A line may be dying already when something is told on it: then the next one tells it again, until the game asks.
TEST(GameHub, NewsAreToldUntilTheGameAsksForThem) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  const int64_t player = client.Load().player.playerid;
  const auto newsOnANewLine = [&] {
    const auto line = std::make_shared<TestLine>();
    ReqGamehubLogin login;
    login.token = client.token;
    server.Parts().gameHub.Receive(line, WriteHubMessage(login));
    return line->Take<ResGamehubChange>().size();
  };
  EXPECT_EQ(newsOnANewLine(), 0u);
  Server::Transaction change(server.Parts().database);
  server.Parts().gameHub.Push(player, ServerChangeType::Hottime);
  server.Parts().gameHub.Push(player, ServerChangeType::Postbox);
  change.Commit();
  EXPECT_EQ(newsOnANewLine(), 2u);
  client.Ask(Hottime_Enter);
  EXPECT_EQ(newsOnANewLine(), 1u);
  client.Ask(Post_Check);
  EXPECT_EQ(newsOnANewLine(), 0u);
}
