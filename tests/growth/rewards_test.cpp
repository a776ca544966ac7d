#include "growth/currency_data_manager.hpp"
#include "growth/equipment_data_manager.hpp"
#include "growth/growth_game.hpp"
#include "growth/helper_rewards.hpp"
#include "growth/status_data_manager.hpp"

TEST_F(GrowthGame, RewardsGoWhereTheyBelong) {
  GrowthState account;
  account.playercharacter.lv = 1;
  Begin(account);
  Helper_Rewards::ImportReward(SProperty::Parse(
      "Currency,Cash,50||Currency,Exp,25||AdmissionTicket,SeasonDungeonAdmissionTicket,2||Equip,5,0||Skill,3,4||Companion,1001,7||"
      "CompanionGift,1,3||Skin,20001,1||DropPool,1,5"));
  EXPECT_EQ(CurrencyDataManager::Instance().GetCurrency(CurrencyType::FreeCash), 50);
  EXPECT_EQ(StatusDataManager::Instance().GetExperiencePercent(), 50);
  EXPECT_EQ(CurrencyDataManager::Instance().GetAdmissionTicket(AdmissionTicketType(1)), 2);
  EXPECT_TRUE(EquipmentData(5).IsUsed());
  EXPECT_TRUE(EquipmentData(5).Mark().IsShown());
  EquipmentData(5).Mark().See();
  EXPECT_FALSE(EquipmentData(5).Mark().IsShown());
  EXPECT_EQ(Growth::Find(State().skills, 3)->amount, 4);
  EXPECT_EQ(Growth::Find(State().companions, 1001)->lv, 0);  // pieces alone do not make him join
  EXPECT_EQ(State().holdingskin.skinids, List<int32_t>{20001});
}

TEST_F(GrowthGame, CashThatWasGivenIsSpentFirst) {
  GrowthState account;
  account.currency = {{CurrencyType::FreeCash, 20}, {CurrencyType::PaidCash, 100}};
  Begin(account);
  CurrencyDataManager& purse = CurrencyDataManager::Instance();
  purse.AddCurrency(CurrencyType::Cash, -30);
  EXPECT_EQ(purse.GetCurrency(CurrencyType::FreeCash), 0);
  EXPECT_EQ(purse.GetCurrency(CurrencyType::PaidCash), 90);
  purse.SetCurrency(CurrencyType::Gold, BigInteger::Pow10(40));
  EXPECT_EQ(purse.GetCurrencyQuotientCount(CurrencyType::Gold, 7), 2147483647);  // the richest can afford most, not least
  EXPECT_FALSE(purse.IsCompareCurrency(PriceType::AD, 0, true));
}

TEST(Rewards, EqualThingsAreAddedUpInTheirOrder) {
  std::vector<WealthValue> rewards = {{CurrencyType::Gold, 10}, {CurrencyType::Exp, 5}, {CurrencyType::Gold, 7}};
  Helper_Rewards::MergeWealthValues(rewards);
  EXPECT_EQ(rewards, (std::vector<WealthValue>{{CurrencyType::Gold, 17}, {CurrencyType::Exp, 5}}));
}
