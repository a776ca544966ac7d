#include "net/server_process.hpp"

#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "base/json.hpp"
#include "engine/http/http_request.hpp"
#include "growth/rules/hunt.hpp"
#include "net/protocol/account_requests.hpp"

#include <gtest/gtest.h>

#include <optional>
#include <random>

namespace {

// A player who earns and spends without a pause. What an answer has said must hold for ever; a request without an answer goes
// out again under its number.
class Spender {
 public:
  Spender(const ServerProcess& _server, int _number) : m_server(_server), m_run("spender" + std::to_string(_number)) {
    ReqAccountLogin login;
    login.ptoken = m_run;
    login.area = 1;
    m_token = Ask<ResAccountLogin_Normal>("Account/Login", login).token;
    Console("SETCURRENCY;FreeCash;100000000");
    Rename();  // the first one is free
    expected = Load();
  }

  void Poll(bool _goesOn = true) {
    if (m_request && !m_request->IsDone()) return;
    if (m_request && m_request->Reply().Succeeded()) Take(m_request->Reply().body);
    if (m_answer == m_turn) {
      m_request.reset();
      if (!_goesOn) return;
      Next();
    }
    m_request.emplace(HttpRequest::Post(m_server.Address() + "/" + m_path, m_form, {{"Request-Number", Number()}}));
  }
  void Finish() {
    while (m_answer != m_turn) Poll(false);
  }
  ResAccountFirst Load() { return Ask<ResAccountFirst>("Account/First", ReqAccountFirst()); }

  ResAccountFirst expected;
  int answered = 0;

 private:
  template <class Reply, class Request>
  Reply Ask(const char* _path, Request _request) {
    Prepare(_path, _request);
    for (;;) {
      HttpRequest request = HttpRequest::Post(m_server.Address() + "/" + m_path, m_form, {{"Request-Number", Number()}});
      while (!request.IsDone()) HttpRequest::WaitForNews(0.1);
      if (request.Reply().Succeeded()) return FromJson<Reply>(request.Reply().body);
    }
  }
  template <class Request>
  void Prepare(const char* _path, Request& _request) {
    if constexpr (std::is_base_of_v<IRequestCommon, Request>) _request.token = m_token;
    if constexpr (std::is_base_of_v<IRequestCommonV2, Request>) _request.hunt = std::to_string(m_kills);
    m_path = _path;
    m_form = WriteForm(TypeOf<Request>(), &_request);
    m_count++;
  }
  std::string Number() const { return m_run + "-" + std::to_string(m_count); }
  void Console(const std::string& _input) {
    ReqAdminConsole request;
    request.input = _input;
    Ask<ResAdminConsole>("Admin/Console", request);
  }
  void Rename() {
    ReqPlayerSetNickname request;
    request.nickname = "N0";
    Ask<ResPlayerSetNickname>("Player/SetNickname", request);
  }

  void Next() {  // a name for 300, and now and then a kill
    m_turn++;
    if (m_turn % 16 == 0)  // more of them would have to wait: nobody kills so fast
      for (const WealthValue& reward : Hunt::KillRewards(1, expected.genargs.baseseed, ++m_kills, {}))
        if (reward.type == WealthType::Currency) expected.currency[CurrencyType(reward.id)] += reward.amount;
    expected.currency[CurrencyType::FreeCash] -= 300;
    expected.player.nickname = "N" + std::to_string(m_turn);
    ReqPlayerSetNickname request;
    request.nickname = expected.player.nickname;
    Prepare("Player/SetNickname", request);
  }
  void Take(const std::string& _body) {
    const auto reply = FromJson<ResPlayerSetNickname>(_body);
    EXPECT_EQ(reply.result, 0) << _body;
    // A name that was set twice would cost nothing the second time, and nobody would notice it in the end.
    EXPECT_EQ(reply.currency.at(CurrencyType::FreeCash), expected.currency[CurrencyType::FreeCash]);
    m_answer = m_turn;
    answered++;
  }

  const ServerProcess& m_server;
  const std::string m_run;
  std::string m_token, m_path;
  Form m_form;
  int64_t m_count = 0;
  int32_t m_kills = 0;
  int m_turn = 0, m_answer = 0;  // what is under way, and the last that was answered
  std::optional<HttpRequest> m_request;
};

}

TEST(Server, KilledAtAnyMomentItLosesAndRepeatsNothing) {
  TableManager::Initialize(ShippedTables());
  constexpr int Players = 6;
  const int Kills = std::getenv("KILLS") ? std::atoi(std::getenv("KILLS")) : 20;  // more of them for who has the time
  ServerProcess server;
  std::vector<std::unique_ptr<Spender>> players;
  for (int number = 0; number < Players; number++) players.push_back(std::make_unique<Spender>(server, number));
  std::mt19937 random(1);
  const auto countAnswers = [&players] {
    int answered = 0;
    for (const auto& player : players) answered += player->answered;
    return answered;
  };
  for (int kill = 0; kill < Kills; kill++) {
    const auto until = std::chrono::steady_clock::now() + std::chrono::microseconds(random() % 40000);
    const int wanted = kill % 2 ? countAnswers() + 1 : 0;  // a slow computer, too, gets somewhere between the kills
    while (std::chrono::steady_clock::now() < until || countAnswers() < wanted)
      for (const auto& player : players) player->Poll();
    server.Kill();
    server.Start();
  }
  for (const auto& player : players) {
    player->Finish();
    const ResAccountFirst found = player->Load();
    EXPECT_EQ(ToJson(found.currency), ToJson(player->expected.currency));
    EXPECT_EQ(found.player.nickname, player->expected.player.nickname);
  }
  EXPECT_GE(countAnswers(), Kills / 2);
  RecordProperty("answered", countAnswers());
}
