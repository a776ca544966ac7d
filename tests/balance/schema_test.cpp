#include "balance/schema.hpp"
#include "balance/shipped_tables.hpp"
#include "balance/table_group.hpp"

#include <gtest/gtest.h>

using TableData::Schema;

namespace {
// All that "tables check" prints, but for missing texts.
std::vector<std::string> Faults(const Archive::Files& _tables) {
  static const Schema schema = Schema::OfContent();
  std::vector<std::string> faults;
  const TableData::TableGroup tables(_tables, faults);
  for (std::string& fault : schema.Check(_tables)) faults.push_back(std::move(fault));
  return faults;
}

TEST(Schema, FindsNoFaultInShippedTables) { EXPECT_EQ(Faults(ShippedTables()), std::vector<std::string>()); }

TEST(Schema, NamesEachFaultByItsPlace) {
  struct Case {
    const char *file, *from, *to, *fault;
  };
  const Case cases[] = {
      {"Stage.csv", "\n1,1,1,", "\n1,one,1,", "Stage.csv:1 \"Chapter\"=\"one\" conversion failed"},
      {"Stage.csv", "KillReward_A\n", "KillReward_B\n", "Stage.csv: column \"KillReward_B\" is unknown"},
      {"MonsterLevel.csv", "\n2,0.006,1\n", "\n2,0.006\n", "MonsterLevel.csv:2 row read failed"},
      {"SkillBase.csv", ",SkillLevel,1500,", ",Silver,1500,", "SkillBase.csv:1 \"CostRequireType\"=\"Silver\" conversion failed"},
      {"Stage.csv", "11||12||13,18", "11||12||999,18",
       "Stage.csv:1 \"MonsterSpawnGroup\"=\"11||12||999\": MonsterSpawnGroup.csv has no ID 999"},
      {"Stage.csv", "5001||4001", "5001||77", "Stage.csv:1 \"KillReward\"=\"5001||77\": RewardListLevelUp.csv has no ID 77"},
      {"RewardListQuest.csv", "Currency,FreeCash,30", "Equip,9999,1",
       "RewardListQuest.csv:1 \"RewardList\"=\"Equip,9999,1\": EquipmentBasic.csv has no ID 9999"},
      {"Linked.csv", "\n2,CharacterStatusPopup_0,", "\n1,CharacterStatusPopup_0,", "Linked.csv:2 \"ID\"=\"1\" stands there twice"},
      {"EquipmentBasic.csv", "\n1,ic_weapon_n,", "\n1,,", "EquipmentBasic.csv:1 \"Icon\"=\"\" must not be empty"},
      {"JewelSetting.csv", "\nJewelMaxLevel,", "\nJewelMostLevel,",
       "JewelSetting.csv:1 \"Name\"=\"JewelMostLevel\": unknown enum(JewelSettingType) JewelMostLevel"}};
  for (const auto& [file, from, to, fault] : cases) {
    Archive::Files tables = ShippedTables();
    std::string& text = tables[file];
    ASSERT_NE(text.find(from), text.npos) << file << from;
    text.replace(text.find(from), std::string_view(from).size(), to);
    const std::vector<std::string> faults = Faults(tables);
    EXPECT_NE(std::find(faults.begin(), faults.end(), fault), faults.end()) << fault << "\n" << (faults.empty() ? "none" : faults[0]);
  }
}

TEST(Schema, MissesTexts) {
  const std::vector<std::string> faults = Schema::OfContent().Check(ShippedTables(), {"skill_n_1"});
  EXPECT_NE(std::find(faults.begin(), faults.end(), "SkillBase.csv:1 \"Description\"=\"skill_d_1\": unknown key skill_d_1"), faults.end());
  EXPECT_THROW(Schema({"[Stage]\nID int Stage.ID\n"}), BadInput);
}
}
