/*
 * Feeds the game damaged input and checks that the harm stays small. One test edits a shipped
 * table, plays a stage and compares the error log; the other cuts timeline files at each possible
 * length and loads what is left. Both rely on TakeErrors emptying the log, so that one case
 * doesn't answer for the one before.
 */
#include "base/file.hpp"
#include "battle/basics/sync_tool_data.hpp"
#include "battle_test.hpp"

namespace {
// Tables that read well and make no sense. The log names each fault once, and the battle goes on.
class Faults : public BattleTest {
 protected:
  // Only the first match of _from in a copy of the table is replaced. The managers built from the
  // old tables are released before the edited ones are loaded, and the returned text covers
  // loading as well as 1200 frames of battle.
  std::string PlayWith(const char* _file, const char* _from, const char* _to) {
    Archive::Files files = ShippedTables();
    std::string& text = files[_file];
    const size_t place = text.find(_from);
    EXPECT_NE(place, text.npos) << _from;
    if (place != text.npos) text.replace(place, std::string_view(_from).size(), _to);
    ReleaseManagers();
    TableManager::Initialize(files);
    Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1));
    Play(1200);
    return TakeErrors();
  }
};

TEST_F(Faults, CostThatPartAlone) {
  // The leading line break in a search text ties it to the start of a row, so 10 can't match
  // inside 110. An empty last column means that the log must stay empty.
  const std::tuple<const char*, const char*, const char*, const char*> cases[] = {
      {"MonsterCharacter.csv", "mon_2002", "mon_nobody", "MonsterCharacter 2002 stays away: there is no figure mon_nobody\n"},
      {"SkillDetail.csv", "\n10,Attack,", "\n10,Tickle,", "skill detail 10: there is no sentence Tickle\nskill 1 has nothing to do\n"},
      {"SkillDetail.csv", "\n10,Attack,Self||Attack,", "\n10,Attack,Nobody,", ""},
      {"SkillBase.csv", ",3,DragRotate,Cone,", ",999,DragRotate,Cone,", "timeline 999"},
  };
  for (const auto& [file, from, to, fault] : cases) {
    const std::string faults = PlayWith(file, from, to);
    EXPECT_TRUE(*fault ? faults.find(fault) != faults.npos : faults.empty()) << to << "\n" << faults;
    // A fault logged in each frame would fill far more than three lines in 1200 frames.
    EXPECT_LT(std::ranges::count(faults, '\n'), 4) << faults;
    EXPECT_GT(Battle().field.KillCountMonster, 0) << to;
  }
}

TEST_F(Faults, OfTimelinesKeepWhatCameBefore) {
  for (const auto& file : std::filesystem::directory_iterator(Paths::Content() / "timelines")) {
    const std::string bytes = ReadFile(file.path());
    const SyncToolData whole = SyncToolData::Load(bytes, "whole");
    EXPECT_EQ(TakeErrors(), "") << file.path();
    EXPECT_FALSE(whole.eventList.empty()) << file.path();
    for (size_t length = 0; length < bytes.size(); length++) {
      if (length < 12) {  // not even how long it is
        EXPECT_THROW(SyncToolData::Load(bytes.substr(0, length), "short"), BadInput);
        continue;
      }
      const SyncToolData part = SyncToolData::Load(bytes.substr(0, length), "short");
      EXPECT_EQ(part.totalPlayTime, whole.totalPlayTime);
      // Fewer even with one byte missing: an event that is cut short is dropped, not half read.
      EXPECT_LT(part.eventList.size(), whole.eventList.size());
    }
    // The short loads leave errors behind, which would fail the check for an empty log on the next
    // file.
    TakeErrors();
  }
}
}
