#include "modes/repeat_battles.hpp"

#include "base/file.hpp"
#include "battle/battle_test.hpp"
#include "growth/player_growth.hpp"

namespace {

class RepeatBattlesTest : public BattleTest {
 protected:
  RepeatBattlesTest() { PlayerGrowth::Instance().Import({}); }
  static std::vector<std::string> Lines(const std::filesystem::path& _file) {
    std::vector<std::string> lines;
    std::istringstream text(ReadFile(_file));
    for (std::string line; std::getline(text, line);) lines.push_back(line);
    return lines;
  }
};

TEST_F(RepeatBattlesTest, WritesARowForEachFight) {
  RepeatBattles& battles = RepeatBattles::Instance();
  for (const char* nothing : {"", "repeatbattle;", "repeatbattle;Trial,1,2", "repeatbattle;on;2;3;,Trial,1,2", "repeatbattle;,Trial,1,0"}) {
    battles.SetRepeatMode(nothing);
    EXPECT_FALSE(battles.IsRepeatMode()) << nothing;
  }
  battles.SetRepeatMode("RepeatBattle; off; 10; , Trial, 1, 3 || , GrowDungeon, 1, 1 || , PlayerVsPlayer, 0, 1");
  ASSERT_TRUE(battles.IsRepeatMode());
  EXPECT_EQ(world->timeScale, 10);
  for (int i = 0; i < 20000 && battles.IsRepeatMode(); i++) RunFrames(1);
  EXPECT_FALSE(battles.IsRepeatMode());
  EXPECT_EQ(world->timeScale, 1);

  const std::vector<std::string> fights = Lines(battles.MainFile());
  ASSERT_EQ(fights.size(), 6u);
  const auto columns = [](const std::string& _line) { return std::ranges::count(_line, ','); };
  for (const std::string& fight : fights) EXPECT_EQ(columns(fight), 30) << fight;
  EXPECT_TRUE(fights[3].starts_with("Current,Trial,1,3,")) << fights[3];
  EXPECT_TRUE(fights[4].starts_with("Current,GrowDungeon,1,1,")) << fights[4];
  EXPECT_TRUE(fights[5].starts_with("Current,PlayerVsPlayer,0,1,")) << fights[5];
  EXPECT_GT(Lines(battles.SkillFile()).size(), 1u);
}

}
