#include "modes/stage_normal_manager.hpp"

#include "battle/battle_test.hpp"
#include "core/screens.hpp"
#include "engine/http/http_request.hpp"
#include "engine/http/local_server.hpp"
#include "growth/currency_data_manager.hpp"
#include "growth/player_growth.hpp"
#include "modes/battle_boxes.hpp"
#include "modes/timed_mode.hpp"
#include "net/gen_sync_data_manager.hpp"
#include "net/network_manager.hpp"

namespace {

struct Boxes : BattleBoxes {
  Boxes() : before(BattleBoxes::Use(this)) {}
  ~Boxes() override { BattleBoxes::Use(before); }
  void ShowNormalStageDeadPopup(Action<> _retry) override { retry = std::move(_retry); }
  BattleBoxes* before;
  Action<> retry;
};

struct OpenBook : Screens {  // the player reads
  OpenBook() : before(Screens::Use(this)) {}
  ~OpenBook() override { Screens::Use(before); }
  bool IsInUse() override { return true; }
  Screens* before;
};

class Bout : public SingletonGame<Bout, TimedMode> {
 public:
  ContentsType Type() const override { return ContentsType::Trial; }
  bool CanEnter() const override { return true; }
  int begun = 0;

 private:
  Rules GetRules() const override { return {}; }
  void SendBegin() override { begun++; }
  void SendFinish() override {}
};

class StageTest : public BattleTest {
 protected:
  StageTest() {
    ResAccountFirst account;
    account.genargs.baseseed = 11;
    GenSyncDataManager::Instance().ImportSyncData(account.genargs);
    PlayerGrowth::Instance().Import(account);
    SStage stage;
    stage.curstageid = 1;
    stage.randomseed = 5;
    StageNormalManager::Instance().SetDungeon(stage);
    StageNormalManager::Instance().SetGameFirst();
  }
};

// A server that lets nobody onto another stage.
class RefusedStageTest : public StageTest {
 protected:
  RefusedStageTest() {
    NetworkManager::Instance().SetCurrentAddress(server.Address());
    NetworkManager::Instance().Initialize();
    PlayUntil(60 * 20);
  }
  void AskFor(int32_t _stage) {
    StageNormalManager::Instance().SetGame(_stage);
    EXPECT_TRUE(SingletonGame<>::IsEntering());
    do {
      world->RunFrame(world->fixedStep);
      if (HttpRequest::IsAnyUnderWay()) HttpRequest::WaitForNews(1);
    } while (!NetworkManager::Instance().IsIdle());
    EXPECT_FALSE(server.TakePaths().empty());
    EXPECT_FALSE(SingletonGame<>::IsEntering());
    EXPECT_EQ(StageNormalManager::Instance().CurrNumber(), 1);
  }
  void ExpectKillsToCount() {
    const int32_t before = GenSyncDataManager::Instance().KillCount();
    for (int i = 0; i < 60 * 30; i++) world->RunFrame(world->fixedStep);
    EXPECT_GT(GenSyncDataManager::Instance().KillCount(), before);
  }
  LocalServer server{[](const LocalServer::Request&) {
    return LocalServer::Ok(R"({"result":)" + std::to_string(static_cast<int32_t>(ErrorCode::OUT_OF_STAGEID)) + "}");
  }};
};

TEST_F(StageTest, EachKillPaysAndIsCountedForTheServer) {
  PlayUntil(60 * 60);
  const int32_t kills = GenSyncDataManager::Instance().KillCount();
  EXPECT_GT(kills, 5);
  EXPECT_EQ(kills, Battle().field.KillCountMonster);
  EXPECT_GT(CurrencyDataManager::Instance().GetCurrency(CurrencyType::Gold), 0);
}

TEST_F(StageTest, AFallenWardenIsAskedToGoOn) {
  const Boxes boxes;
  PlayUntil(120);
  Battle().field.PlayerUnit()->Death(nullptr);
  const auto play = [this](int _frames) {
    while (_frames-- > 0) world->RunFrame(world->fixedStep);
  };
  play(480);
  EXPECT_TRUE(static_cast<bool>(boxes.retry));
  const uint32_t end = Battle().FrameCount;
  play(60);
  EXPECT_EQ(Battle().FrameCount, end);  // nobody goes on without him
}

TEST_F(RefusedStageTest, LeavesTheFightAsItIs) {
  const uint32_t frame = Battle().FrameCount;
  AskFor(2);
  EXPECT_GT(Battle().FrameCount, frame);
  ExpectKillsToCount();
}

TEST_F(RefusedStageTest, BringsTheFallenBackToTheOldOne) {
  const uint32_t frame = Battle().FrameCount;
  Battle().field.PlayerUnit()->Death(nullptr);
  while (Battle().CurrentBattleState != BattleState::PlayerDeath) world->RunFrame(world->fixedStep);
  AskFor(2);
  EXPECT_LT(Battle().FrameCount, frame);
  ExpectKillsToCount();
}

TEST_F(RefusedStageTest, BeginsAnewBeforeTheFightThatWasChosenMeanwhile) {
  const OpenBook book;
  Battle().field.PlayerUnit()->Death(nullptr);
  while (!SingletonGame<>::IsEntering()) world->RunFrame(world->fixedStep);
  Bout::Instance().SetGame(1);
  EXPECT_EQ(Bout::Instance().begun, 0);
  for (int i = 0; i < 600 && Bout::Instance().begun == 0; i++) {
    if (HttpRequest::IsAnyUnderWay()) HttpRequest::WaitForNews(1);
    world->RunFrame(world->fixedStep);
  }
  EXPECT_EQ(Bout::Instance().begun, 1);
}

}
