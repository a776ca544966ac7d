#include "balance/index/changed_tables.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/status.hpp"

using namespace TableManager;

namespace {
// Each domain brings its settings; all prices climb from their share at the start to the full price at the last level.
TEST_F(Index, LevelsHaveTheirPrices) {
  Use({{"SkillGrowSetting", "SkillLevelCostBasic,0.1\nSkillMaxLevel,100\n"},
       {"SkillBase", Row("SkillBase", {{"ID", "1"}, {"MaxCost", "5000"}})},
       {"EquipmentSetting", "EquipmentLevelCostBasic,0.3\nEquipmentMaxLevel,200\n"},
       {"EquipmentBasic",
        Row("EquipmentBasic", {{"ID", "1"}, {"MaxCost", "777"}}) + Row("EquipmentBasic", {{"ID", "2"}, {"MaxCost", "0"}})},
       {"CompanionSetting", "CompanionLevelGoodsBasic,0.2\nCompanionMaxLevel,50\n"},
       {"PlayerCharacter", Row("PlayerCharacter", {{"ID", "1"}, {"CompanionMaxLevelGoods", "1000000"}})},
       {"JewelSetting", "JewelLevelCostBasic,0.01\nJewelMaxLevel,100\n"},
       {"Jewel", Row("Jewel", {{"ID", "1"}, {"LevelUpGoodsCount", "1000000"}})},
       {"OverleapSetting", "OverleapMaxLevel,3\nEnchantCostMin,abc\n"},
       {"CompanionTranscendence", Row("CompanionTranscendence", {{"SetStatus", "Attack"}, {"StatusCurrencyValue", "3"}})}});
  const std::tuple<const char*, BigInteger, BigInteger> cases[] = {
      {"skill 0", Skill::GetSkillLevelCost(1, 0, 0), 545},
      {"skill 9", Skill::GetSkillLevelCost(1, 9, 0), 950},
      {"skill 49", Skill::GetSkillLevelCost(1, 40, 9), 2750},
      {"skill 99", Skill::GetSkillLevelCost(1, 99, 0), 5000},
      {"equipment 0", Equipment::GetEquipmentLevelCost(1, 0, 0), 235},
      {"equipment for nothing", Equipment::GetEquipmentLevelCost(2, 5, 0), 0},
      {"companion 0", Companion::GetUpgradeCost(1, 0, 0), 216000},
      {"companion 24", Companion::GetUpgradeCost(1, 24, 0), 600000},
      {"companion 49", Companion::GetUpgradeCost(1, 49, 0), 1000000},
      {"jewel 0", Jewel::GetJewelCost(1, 0, 0), 19900},
      {"jewel 99", Jewel::GetJewelCost(1, 99, 0), 1000000},
      {"three transcendences", Companion::GetCompanionTranscendenceRequireCost(StatusType::Attack, 3).second, 9},
      {"far too many", Companion::GetCompanionTranscendenceRequireCost(StatusType::Attack, 2000000000).second, 2147483647}};
  for (const auto& [what, price, expected] : cases) EXPECT_EQ(price, expected) << what << " " << price.ToString();
  EXPECT_THROW(Skill::GetSkillLevelCost(2, 1, 0), NullReference);
  EXPECT_THROW(Overleap::GetEnchantUpgradeCost(StatusType::Attack, 0, 0, 0), BadInput);  // its share at the start is no number
}

TEST_F(Index, SkillsHaveStylesPowersAndStats) {
  const std::string styles = Row("BattleStyle", {{"StyleType", "Magician"}, {"ActiveSkills", "7||999||5"}, {"DefaultSkills", ""}});
  const auto skill = [](const char* _id, const char* _timeline) {
    return Row("SkillBase", {{"ID", _id}, {"TimeLine", _timeline}, {"SkillDetail0", "3"}, {"SkillDetail1", "0"}, {"SkillDetail2", "5"}});
  };
  const Archive::Files tables{{"BattleStyle", styles},
                              {"SkillBase", skill("5", "0") + skill("7", "70") + skill("8", "0")},
                              {"SkillDetail", Row("SkillDetail", {{"ID", "3"}, {"EffectPower", "0.25"}}) +
                                                  Row("SkillDetail", {{"ID", "5"}, {"EffectPower", "1.5"}})},
                              {"SkillHoldStatus", "5,100,0,0.05,0,0,0\n"}};
  Use(tables);
  EXPECT_EQ(Skill::FindSkillBaseDetailIDs(5), (std::vector<float>{25, 150}));
  EXPECT_EQ(Skill::GetSkillHoldStatusValueList(5), (StatList{{StatusType::Attack, 100}, {StatusType::AttackPercent, 0.0500000007450581}}));
  EXPECT_EQ(Skill::GetSkillBaseListWithStyleType_Active(StyleType::Magician)[0].ID, 7);
  EXPECT_EQ(Skill::GetSkillBaseListWithStyleType_Active(StyleType::Magician).size(), 2u);
  EXPECT_EQ(Skill::GetSkillStyleType(5), StyleType::Magician);
  EXPECT_EQ(Skill::GetUseSkillType(5), SkillType::ActiveSkill);
  EXPECT_EQ(Skill::GetSkillStyleType(8), StyleType::None);
  EXPECT_EQ(Skill::FindSkillBaseWithSyncToolID(70)->ID, 7);
  EXPECT_FALSE(Skill::FindSkillBaseWithSyncToolID(0));

  for (const auto& [active, basic] : {std::pair("7||", ""), std::pair("7", "7")}) {
    Archive::Files changed = tables;
    changed["BattleStyle"] = Row("BattleStyle", {{"StyleType", "Magician"}, {"ActiveSkills", active}, {"DefaultSkills", basic}});
    EXPECT_NE(ErrorOf(changed), "none") << active << " " << basic;
  }
}

TEST_F(Index, LevelsBelongToSections) {
  Use({{"PCLevel", "1,10,\n100,50,\n50,30,\n"}});
  const std::pair<int64_t, int32_t> sections[] = {{49, 1}, {50, 50}, {1000, 100}, {0, 100}};
  for (auto [level, section] : sections) EXPECT_EQ(Status::GetCurrentPlayerCharacterLevelTable(level)->LevelSectionMin, section) << level;
  EXPECT_EQ(Status::GetCurrentNeedExperience(75), 2250);
}

TEST_F(Index, ChancesOfStarsAndOptions) {
  Use({{"ConstellationDetail", "Sheep,1,Attack,2,100,0.5,10,0.05,Gold,1\nSheep,2,Attack,2,100,0.5,0,0.05,Gold,1\n"},
       {"AwakenPowerOption", "1,Attack,R,60,1\n2,Attack,SR,10,1\n3,Attack,R,30,1\n"}});
  const std::pair<int32_t, float> ratios[] = {{0, 0.5f}, {9, 0.5f}, {10, 0.45f}, {25, 0.4f}, {100, 0}};
  for (auto [level, ratio] : ratios) EXPECT_NEAR(Constellation::GetEnchantRatio(ConstellationType::Sheep, 1, level), ratio, 1e-6) << level;
  EXPECT_EQ(Constellation::GetEnchantRatio(ConstellationType::Sheep, 2, 99), 0.5f);  // without a term it never falls
  EXPECT_EQ(Overleap::GetAwakenPowerOptionGradePercent(GeneralGradeType::R), 0.9f);
  EXPECT_EQ(Overleap::GetAwakenPowerOptionPickRatio(GeneralGradeType::SR), 10);
  EXPECT_EQ(Overleap::GetAwakenPowerOptionGradePercent(GeneralGradeType::UR), 0);
}
}
