#include "net/network_manager.hpp"

#include "base/file.hpp"
#include "base/paths.hpp"
#include "battle/battle_manager.hpp"
#include "core/prefs_manager.hpp"
#include "core/restart.hpp"
#include "core/shown_screens.hpp"
#include "core/time_manager.hpp"
#include "engine/http/local_server.hpp"
#include "engine/scene/probe.hpp"
#include "growth/currency_data_manager.hpp"
#include "net/account_data_manager.hpp"
#include "net/chat_hub_manager.hpp"
#include "net/game_hub_manager.hpp"
#include "net/gate_manager.hpp"
#include "net/hub_connection.hpp"
#include "net/protocol/mode_requests.hpp"
#include "net/proxy.hpp"
#include "net/server_process.hpp"
#include "net/unzip_manager.hpp"

#include "balance/index/table_manager.hpp"

#include <unistd.h>

namespace {

// The game's managers against a real server.
class Network : public SceneTest {
 protected:
  Network() {
    Paths::UseFolder(server.Folder() / "player");
    PrefsManager::DeleteAll();
    NetworkManager::Instance().SetCurrentAddress(server.Address());
    NetworkManager::Instance().Initialize();
  }
  ~Network() override {
    ReleaseManagers();
    PrefsManager::DeleteAll();
  }

  template <class Condition>
  void RunUntil(Condition _isMet, int _mostFrames = 5000) {
    for (int frame = 0; frame < _mostFrames && !_isMet(); frame++) RunFrame();
    ASSERT_TRUE(_isMet());
  }
  void RunFrame() {
    world->RunFrame(1 / 60.0);
    usleep(1000);
  }
  bool FetchTables() {
    std::optional<bool> isThere;
    UnzipManager::Instance().Send_BalanceData([&](bool _isThere) { isThere = _isThere; });
    RunUntil([&] { return isThere.has_value(); });
    return *isThere;
  }
  void SignIn() {
    bool isIn = false;
    NetworkManager::Instance().Send(Gate_Init, NetworkWait::Hidden, {},
                                    [](const ResGateInit& _reply) { GateManager::Instance().SetGateData(_reply); });
    ASSERT_TRUE(FetchTables());
    TableManager::Initialize(UnzipManager::Instance().Files());
    AccountDataManager::Instance().Send_Protocol_Login(IdProviderType::PLATFORM, "0123456789abcdef", 1, [&](const auto&) {
      AccountDataManager::Instance().Send_AccountFirst([&](bool _isIn) { isIn = _isIn; });
    });
    RunUntil([&] { return isIn; });
  }

  ServerProcess server;
  ShownScreens screens;
};

struct Ears : Object {  // hears what the server tells
  void OnChange(ServerChangeType _type) { change = _type; }
  void OnChat(const SChatMessage& _message) { lines.push_back(_message.context); }
  std::optional<ServerChangeType> change;
  std::vector<std::string> lines;
};

}

TEST_F(Network, TablesComeOnceAndHealThemselves) {
  const std::filesystem::path file = Paths::Cache() / "balance.zip";
  EXPECT_TRUE(FetchTables());
  const std::string whole = ReadFile(file), digest = UnzipManager::LoadBalanceMD5();
  EXPECT_EQ(digest.size(), 32u);
  EXPECT_TRUE(FetchTables());  // one byte: still the right ones
  for (const std::string& damaged : {whole.substr(0, whole.size() / 2), std::string(), whole + "x"}) {
    WriteFile(file, damaged);
    EXPECT_TRUE(FetchTables());
    EXPECT_EQ(ReadFile(file), whole);
  }
  std::filesystem::remove(file);
  EXPECT_TRUE(FetchTables());
  EXPECT_EQ(UnzipManager::LoadBalanceMD5(), digest);
  EXPECT_TRUE(screens.boxes.empty());
}

TEST_F(Network, TablesThatFindNoRoomArePlayedWithAllTheSame) {
  std::filesystem::create_directories(Paths::Cache() / "balance.zip" / "in the way");
  SignIn();
  EXPECT_EQ(UnzipManager::LoadBalanceMD5(), "");
  NetworkManager::Instance().Sync();
  RunUntil([&] { return NetworkManager::Instance().IsIdle(); });
  EXPECT_TRUE(screens.boxes.empty());
}

TEST_F(Network, ALostLineIsTakenUpAgain) {
  SignIn();
  struct Starter : Object {  // as whoever has started the server
    explicit Starter(ServerProcess& _server) : fallen(_server) {}
    void Start() {
      if (std::exchange(isOver, true)) return;
      fallen.Start();
    }
    ServerProcess& fallen;
    bool isOver = false;
  } starter(server);
  NetworkManager::OnLineLostEvent.Add(&starter, &Starter::Start);
  server.Kill();
  int32_t stage = 0;
  ReqStageEnter request;
  request.stageid = 1;
  NetworkManager::Instance().Send(Stage_Enter, NetworkWait::Shown, request,
                                  [&](const ResStageEnter& _reply) { stage = _reply.stage.curstageid; });
  EXPECT_TRUE(screens.IsOpen("NetworkLoadingPopup"));
  RunUntil([&] { return stage == 1; });
  RunUntil([&] { return !screens.IsOpen("NetworkLoadingPopup"); });
  EXPECT_TRUE(screens.boxes.empty());
  NetworkManager::OnLineLostEvent.Clear();
}

TEST_F(Network, AServerBehindAProxyMayStartAgain) {
  Proxy proxy(server.Port());
  NetworkManager::Instance().SetCurrentAddress(proxy.Address());
  SignIn();
  proxy.SetAway(true);
  int32_t stage = 0;
  ReqStageEnter request;
  request.stageid = 1;
  NetworkManager::Instance().Send(Stage_Enter, NetworkWait::Shown, request,
                                  [&](const ResStageEnter& _reply) { stage = _reply.stage.curstageid; });
  for (int frame = 0; frame < 595; frame++) RunFrame();  // almost ten seconds
  EXPECT_EQ(stage, 0);
  proxy.SetAway(false);
  RunUntil([&] { return stage == 1; });
  EXPECT_TRUE(screens.boxes.empty());
}

TEST_F(Network, ARefusalIsToldAfterTheSecondTime) {
  SignIn();
  std::optional<ErrorCode> code;
  ReqStageEnter request;
  request.stageid = 99;
  NetworkManager::Instance().Send(Stage_Enter, NetworkWait::Hidden, request, {}, [&](ErrorCode _code) { code = _code; });
  RunUntil([&] { return code.has_value(); });
  EXPECT_EQ(code, ErrorCode::OUT_OF_STAGEID);
  ASSERT_EQ(screens.boxes.size(), 1u);
  EXPECT_EQ(screens.boxes[0].text, "ERROR_OUT_OF_STAGEID");
}

TEST_F(Network, AFullServerSaysSoToNewcomers) {
  LocalServer full([](const auto&) { return "HTTP/1.1 429 Too Many Requests\r\nConnection: close\r\nContent-Length: 0\r\n\r\n"; });
  NetworkManager::Instance().SetCurrentAddress(full.Address());
  bool isAnswered = false;
  AccountDataManager::Instance().Send_Protocol_Login(IdProviderType::PLATFORM, "0123456789abcdef", 1,
                                                     [&](const auto& _reply) { isAnswered = !_reply; });
  RunUntil([&] { return isAnswered; });
  ASSERT_EQ(screens.boxes.size(), 1u);
  EXPECT_EQ(screens.boxes[0].text, "ui_common_s_many_newcomers");
}

TEST_F(Network, OtherTablesOnTheServerSendTheGameBackToTheStart) {
  SignIn();
  EXPECT_TRUE(screens.boxes.empty());
  server.Kill();
  std::filesystem::remove(server.Folder() / "balance.zip");  // packed anew it has another digest
  server.Start();
  NetworkManager::Instance().Sync();
  RunUntil([&] { return !screens.boxes.empty(); });
  EXPECT_EQ(screens.boxes[0].text, "ui_common_s_data_refresh");
}

TEST_F(Network, ANewDayIsAskedForOnceAndTheServerKnowsBetter) {
  SignIn();
  BattleManager::Instance();
  TimeManager& time = TimeManager::Instance();
  const DateTime now = time.GetServerNow();
  time.SetServerTime(now.AddDays(1));  // a clock that has run away
  NetworkManager::Instance().Sync();
  RunUntil([&] { return time.currentDay == now.AddDays(1).Day() && NetworkManager::Instance().IsIdle(); });
  EXPECT_LT(time.GetServerNow().SecondsSince(now), 60);
}

TEST_F(Network, TimeAwayIsPaidIntoThePurse) {
  SignIn();
  ReqAdminConsole console;
  console.input = "SETOFFLINE;60";
  NetworkManager::Instance().Send(Admin_Console, NetworkWait::Hidden, console);
  AccountDataManager::Instance().Send_PlayerTakeOffline({});
  RunUntil([&] { return screens.IsOpen("OfflineRewardPopup"); });
  EXPECT_EQ(AccountDataManager::Instance().OfflineReward().minutes, 60);
  EXPECT_GT(CurrencyDataManager::Instance().GetCurrency(CurrencyType::Gold), 0);
  const BigInteger paid = CurrencyDataManager::Instance().GetCurrency(CurrencyType::Gold);
  bool isIn = false;
  AccountDataManager::Instance().Send_AccountFirst([&](bool) { isIn = true; });
  RunUntil([&] { return isIn; });
  EXPECT_EQ(CurrencyDataManager::Instance().GetCurrency(CurrencyType::Gold), paid) << "the server holds the same";
}

TEST_F(Network, HubsBringChatAndNews) {
  SignIn();
  Ears ears;
  GameHubManager::OnServerChangeEvent.Add(&ears, &Ears::OnChange);
  ChatHubManager::OnReceiveSMessageEvent.Add(&ears, &Ears::OnChat);
  RunUntil([&] { return !ears.lines.empty(); });  // the welcome to the channel
  ChatHubManager::Instance().Protocol_SendMessage(ChatChannelType::None, "hello");
  RunUntil([&] { return ears.lines.size() == 2; });
  EXPECT_EQ(ears.lines[1], "hello");
  ReqAdminConsole console;
  console.input = "GETPOST;Gold,5";
  NetworkManager::Instance().Send(Admin_Console, NetworkWait::Hidden, console);
  RunUntil([&] { return ears.change.has_value(); });
  EXPECT_EQ(ears.change, ServerChangeType::Postbox);

  server.Kill();
  server.Start();
  const size_t before = ears.lines.size();
  RunUntil([&] { return ears.lines.size() > before; });  // it came back, with what was said
  const SChatMessage own = ChatHubManager::Instance().GetChatMessage(ChatChannelType::Country)[0];
  EXPECT_EQ(own.context, "hello");
  ChatHubManager::Instance().AddBlock(own);
  EXPECT_EQ(ChatHubManager::Instance().GetChatMessage(ChatChannelType::Country).size(), 1u) << "only the welcome is left";
  EXPECT_EQ(screens.toasts.size(), 1u);
}

// However their line ends, also without a word, hubs come back and bring what was missed.
TEST_F(Network, HubsOutliveTheirLines) {
  HubConnection::longestSilence = std::chrono::seconds(2);
  Proxy proxy(server.Port());
  NetworkManager::Instance().SetCurrentAddress(proxy.Address());
  SignIn();
  Ears ears;
  GameHubManager::OnServerChangeEvent.Add(&ears, &Ears::OnChange);
  ChatHubManager::OnReceiveSMessageEvent.Add(&ears, &Ears::OnChat);
  constexpr int silence = 0, goingAway = 1001, restart = 1012;
  for (const int end : {goingAway, restart, silence}) {
    RunUntil([&] { return ChatHubManager::Instance().IsOpen(); });
    if (end == silence) proxy.SetSilent(true);
    else proxy.CloseHubs(end);
    RunUntil([&] { return !ChatHubManager::Instance().IsOpen(); });
    proxy.SetSilent(false);
    ears.lines.clear();
    ears.change.reset();
    ReqAdminConsole console;
    console.input = "GETPOST;Gold,5";
    NetworkManager::Instance().Send(Admin_Console, NetworkWait::Hidden, console);
    RunUntil([&] { return ears.change == ServerChangeType::Postbox && !ears.lines.empty(); }, 20000);
  }
  EXPECT_TRUE(screens.boxes.empty());
  HubConnection::longestSilence = std::chrono::seconds(60);
}
