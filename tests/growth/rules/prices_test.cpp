#include "balance/index/changed_tables.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/status.hpp"

using namespace TableManager;

// What the shipped tables ask for, step by step: whoever touches a formula or a setting sees here what players would notice.
TEST_F(Index, PricesAreWhatPlayersKnow) {
  Use();
  const auto sum = [](int32_t _from, int32_t _to, const auto& _price) {
    BigInteger total;
    for (int32_t level = _from; level < _to; level++) total += _price(level);
    return total.ToInt64();
  };
  const auto skill = [](int32_t _level) { return Skill::GetSkillLevelCost(3, _level, 0); };
  EXPECT_EQ(sum(1, 2, skill), 44);
  EXPECT_EQ(sum(1, 50, skill), 10'811);
  const auto weapon = [](int32_t _level) { return Equipment::GetEquipmentLevelCost(1, _level, 0); };
  EXPECT_EQ(sum(1, 2, weapon), 3);
  EXPECT_EQ(sum(1, 200, weapon), 12'710);
  const auto companion = [](int32_t _level) { return Companion::GetUpgradeCost(1001, _level, 0); };
  EXPECT_EQ(sum(1, 2, companion), 59);
  EXPECT_EQ(sum(1, 40, companion), 9'569);
  const auto proficiency = [](int32_t _level) { return Proficiency::GetUpgradeCost(*Proficiency::GetProficiencyWithID(1), _level, 0); };
  EXPECT_EQ(sum(0, 1, proficiency), 27);
  EXPECT_EQ(sum(0, 50, proficiency), 10'670);
  const auto jewel = [](int32_t _level) { return Jewel::GetJewelCost(1, _level, 0); };
  EXPECT_EQ(sum(0, 1, jewel), 35);
  EXPECT_EQ(sum(11, 12, jewel), 97);
  EXPECT_EQ(sum(0, 10, jewel), 609);
  const auto relic = [](int32_t _level) { return Relic::GetRelicsCostCache(_level, 0); };
  EXPECT_EQ(sum(0, 1, relic), 20);
  EXPECT_EQ(sum(0, 10, relic), 230);
  EXPECT_EQ(sum(0, 600, relic), 125'898);
  const auto enchant = [](int32_t _level) { return Overleap::GetEnchantUpgradeCost(StatusType::Attack, 0, _level, 0); };
  EXPECT_EQ(sum(0, 10, enchant), 8 + 10 + 13 + 15 + 18 + 20 + 22 + 25 + 27 + 30);
  const auto attack = [](int32_t _level) { return Status::GetCurrentStatusPrice(StatusType::Attack, _level, 1); };
  EXPECT_EQ(sum(0, 100, attack), 5'950);
  EXPECT_EQ(sum(100, 101, attack), 210);
  const auto hero = [](int32_t _level) { return Status::GetCurrentNeedExperience(_level); };
  EXPECT_EQ(sum(1, 2, hero), 50);
  EXPECT_EQ(sum(10, 11, hero), 1'000);
}
