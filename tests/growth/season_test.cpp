#include "growth/rules/season.hpp"

#include "growth/growth_game.hpp"

// Prices are cut to whole numbers after reckoning in single precision, so the last level costs a little less than the top price.
TEST_F(GrowthGame, SeasonBuffsCostMoreWithEachLevel) {
  TableData_Seasondungeonbuff buff;
  buff.MaxLevel = 10;
  buff.CostMax = 100;
  std::vector<int32_t> prices;
  for (int32_t level = 1; level <= 10; level++) prices.push_back(Season::BuffPrice(buff, level));
  EXPECT_EQ(prices, (std::vector<int32_t>{28, 36, 44, 52, 59, 68, 76, 84, 91, 99}));
  buff.CostMax = 1000;
  EXPECT_EQ(Season::BuffPrice(buff, 10), 999);
}
