#include "balance/check/schema.hpp"
#include "balance/check/faults.hpp"

#include <gtest/gtest.h>

using namespace TableData;

namespace {
const Content& Shipped() {
  static const Content content = Content::Shipped();
  return content;
}

TEST(Schema, FindsNoFaultInShippedTables) { EXPECT_EQ(FindFaults(Shipped()), std::vector<std::string>()); }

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
      {"RewardListQuest.csv", "Currency,FreeCash,30", "Currency,FreeCash,0",
       "RewardListQuest.csv:1 \"RewardList\"=\"Currency,FreeCash,0\" gives nothing"},
      {"Linked.csv", "\n2,CharacterStatusPopup_0,", "\n1,CharacterStatusPopup_0,", "Linked.csv:2 \"ID\"=\"1\" stands there twice"},
      {"EquipmentBasic.csv", "\n1,ic_weapon_n,", "\n1,,", "EquipmentBasic.csv:1 \"Icon\"=\"\" must not be empty"},
      {"JewelSetting.csv", "\nJewelMaxLevel,", "\nJewelMostLevel,",
       "JewelSetting.csv:1 \"Name\"=\"JewelMostLevel\": unknown enum(JewelSettingType) JewelMostLevel"},
      {"StageFieldSetting.csv", "MonsterSpawnRadius,2\n", "", "StageFieldSetting.csv lacks the setting MonsterSpawnRadius"},
      {"Stage.csv", "18,\"1,40\"", "18,\"9,40\"", "Stage.csv:1 \"Level\"=\"9,40\": MonsterLevel.csv has no ID 9"},
      {"PassDetail.csv", "GP1_1,", "GP9_1,",
       "PassDetail.csv:1 \"ConditionKey\"=\"GP9_1\": OpenConditionContentsUnlock.csv has no Key GP9_1"},
      {"SkillDetail.csv", "\n110,Spawn_Projectile,7||", "\n110,Spawn_Projectile,99||",
       "SkillDetail.csv:13 \"Parameter\"=\"99||FirePoint\": Projectile.csv has no ID 99"},
      {"SkillDetail.csv", "Attack,0,2,None,,Self,,Enemy,Enemy,Near,False,Cone,2.6,0,120,Target,4,",
       "Attack,0,2,None,,Self,,Enemy,Enemy,Near,False,Cone,2.6,0,120,Target,0,",
       "SkillDetail.csv, ID 10: hits nobody, since HitLimit is 0"},
      {"RewardListStageEquipment.csv", ",2||99\n", ",2\n", "index of rewards: reward list 2001 has fewer weights than entries"},
      {"RewardListQuest.csv", "\n10001,", "\n2001,", "RewardListQuest.csv and RewardListStageEquipment.csv both have \"ID\"=\"2001\""},
      {"BattleStyle.csv", ",1||2,", ",1||2||3,", "index of skills: skill 3 stands in two lists of styles"},
      {"CompanionAwaken.csv", "DefaultSkill,60", "ActivSkill,20", "index of companions: no skill and level: ActivSkill,20"},
      {"RelicSetting.csv", "\nRelicsPickUpMaxLevel,600\n", "\nRelicsPickUpMaxLevel,0\n",
       "setting RelicsPickUpMaxLevel is missing or 0: its prices cannot be reckoned"},
      {"SkillBase.csv", ",None,0,10,0,", ",None,0,10,20,", "timeline 1 of skill 1: SkillDetail1 happens 0 times"},
      {"SkillBase.csv", ",Cone,2.6,2.6,120,", ",Cone,2.6,2.6,100,", "SkillBase.csv, ID 3: no mark shows a cone of this Angle"},
      {"LangKR.csv", "\nskill_n_1,", "\nskill_n_0,", "LangKR.csv lacks skill_n_1"}};
  for (const auto& [file, from, to, fault] : cases) {
    Content content = Shipped();
    std::string& text = (content.texts.contains(file) ? content.texts : content.tables)[file];
    ASSERT_NE(text.find(from), text.npos) << file << from;
    text.replace(text.find(from), std::string_view(from).size(), to);
    const std::vector<std::string> faults = FindFaults(content);
    EXPECT_NE(std::find(faults.begin(), faults.end(), fault), faults.end()) << fault << "\n" << testing::PrintToString(faults);
  }
}

TEST(Schema, MissesTexts) {
  const std::vector<std::string> faults = Schema::OfContent().Check(Shipped().tables, {"skill_n_1"});
  EXPECT_NE(std::find(faults.begin(), faults.end(), "SkillBase.csv:1 \"Description\"=\"skill_d_1\": unknown key skill_d_1"), faults.end());
}

TEST(Schema, IsThatOfTheGame) {
  const Schema schema({"enum Kind: None Fire Ice\n[ElementBasic]\nunread Sound\nElementType enum(Kind)\nTaste int\n[Weather]\nID int\n"});
  const std::vector<std::string> faults = schema.CompareWithGame();
  for (const char* fault :
       {"enum(Kind) of the schema lacks Water", "enum(Kind) of the game lacks Ice", "the game has no column Taste in ElementBasic",
        "the schema lacks the column Icon of ElementBasic", "the game has no table Weather", "the schema lacks the table Stage",
        "the schema calls Sound of ElementBasic unread, but there is none"})
    EXPECT_NE(std::find(faults.begin(), faults.end(), fault), faults.end()) << fault;
  for (const char* line : {"ID int Stage.ID", "ID int ->Stage.ID@x", "when Kind A: Nobody ->Stage.ID", "enum Kind: +Nobody"})
    EXPECT_THROW(Schema({std::string("[Stage]\nKind text\n") + line}), BadInput) << line;
}
}
