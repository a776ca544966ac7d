#include "modes/stage_normal_manager.hpp"

#include "battle/battle_test.hpp"
#include "core/progress.hpp"
#include "growth/currency_data_manager.hpp"
#include "growth/player_growth.hpp"
#include "modes/battle_boxes.hpp"
#include "net/gen_sync_data_manager.hpp"

namespace {

struct Boxes : BattleBoxes {
  Boxes() : before(BattleBoxes::Use(this)) {}
  ~Boxes() override { BattleBoxes::Use(before); }
  void ShowNormalStageDeadPopup(Action<> _retry) override { retry = std::move(_retry); }
  BattleBoxes* before;
  Action<> retry;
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

}
