#include "growth/rules/hunt.hpp"

#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"

#include <gtest/gtest.h>

// The amounts are fixed: a change here takes rewards from players, or gives what they never earned.
TEST(Hunt, AThousandKillsBringWhatTheyAlwaysBrought) {
  TableManager::Initialize(ShippedTables());
  for (const auto& [bonus, gold] : {std::pair(1.0, 10093), std::pair(1.5, 15093)}) {
    std::map<std::pair<WealthType, int32_t>, BigInteger> sum;
    for (int32_t kill = 1; kill <= 1000; kill++)
      for (const WealthValue& value : Hunt::KillRewards(1, 12345, kill, {.gold = bonus})) sum[{value.type, value.id}] += value.amount;
    const auto currency = [&](CurrencyType _type) { return sum[{WealthType::Currency, static_cast<int32_t>(_type)}]; };
    EXPECT_EQ(currency(CurrencyType::Gold), gold);
    EXPECT_EQ(currency(CurrencyType::Exp), 5000);
    EXPECT_EQ(currency(CurrencyType::EquipmentLevel), 392);
    EXPECT_EQ(currency(CurrencyType::SkillLevel), 196);
    for (const auto& [id, pieces] : {std::pair(601, 2), std::pair(701, 2), std::pair(801, 1)})
      EXPECT_EQ((sum[{WealthType::Equip, id}]), pieces) << id;
  }
}
