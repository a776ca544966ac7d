#include "battle/battle_manager.hpp"
#include "core/time_manager.hpp"
#include "growth/growth_game.hpp"
#include "growth/helper_rewards.hpp"
#include "meta/buff_data_manager.hpp"

namespace {
void At(DateTime _time) {
  TimeManager::Instance().SetServerTime(_time);
  World::Current().RunFrame(1 / 60.0);
}
double GoldBonus() { return PlayerGrowth::Instance().Totals().player.Rate(StatusType::GetGold); }
}

TEST_F(GrowthGame, BoostsBurnOutOnTheRoadOnly) {
  GrowthState account;
  account.playercharacter.lv = 1;
  Begin(account);
  BuffDataManager::Instance();
  BattleManager::Instance().CurrentContentsType = ContentsType::Trial;
  At({2026, 12, 23, 12});
  Helper_Rewards::ImportReward(WealthValue(WealthType::StatusIncreaseBooster, 1, 30));
  EXPECT_EQ(GoldBonus(), 0.5);
  At({2026, 12, 23, 12, 30});
  EXPECT_EQ(GoldBonus(), 0.5);
  BattleManager::Instance().CurrentContentsType = ContentsType::Stage;
  At({2026, 12, 23, 12, 29, 58});
  EXPECT_TRUE(BuffDataManager::IsBurning(1));
  At({2026, 12, 23, 12, 30});
  EXPECT_EQ(GoldBonus(), 0);
  EXPECT_TRUE(State().statusboosts.empty());
}
