/*
 * Checks what single sentences of the skill details do, when they do it and where both heroes end
 * up. AddRows puts rows into a copy of the shipped tables, Load makes the game read them, Begin
 * starts a battle, Use fires one detail, and WhenHurt plays on and writes down the frames with
 * damage. Rows added after Load have no effect until it is called again.
 */
#include "battle/abilities/skill_detail_trigger.hpp"
#include "two_heroes.hpp"

namespace {
// Details of skills with rows of the test's own.
class Sentences : public TwoHeroes {
 protected:
  // Changes only the copy in memory. The text goes at the end of the table, so each row needs its
  // own line break.
  void AddRows(const char* _file, const std::string& _rows) { m_files[_file] += _rows; }
  void Load() {
    ReleaseManagers();
    TableManager::Initialize(m_files);
  }
  // The trigger is kept in a member because delayed and repeated sentences work on after this
  // returns. The next call replaces it.
  void Use(int32_t _detail) {
    const SkillInfo info{.skillID = 1, .skillLevel = 200, .skillType = SkillType::ActiveSkill};
    m_trigger = std::make_unique<SkillDetailTrigger>(*attacker, info);
    m_trigger->AddSkillDetail(_detail);
    m_trigger->StartSkillDetail(_detail);
  }
  // Lists the frames in which health fell, as in \"12 24 36 \". The look comes before Play, so
  // harm done by Use itself counts as frame 0. Several blows in one frame make one entry, and a
  // rise in health makes none.
  std::string WhenHurt(int _frames) {  // 0 is at once
    std::string text;
    BigInteger health = 1000;
    for (int frame = 0; frame <= _frames; frame++) {
      if (target->HP < std::exchange(health, target->HP)) text += std::to_string(frame) + " ";
      Play(1);
    }
    return text;
  }

 private:
  Archive::Files m_files = ShippedTables();
  std::unique_ptr<SkillDetailTrigger> m_trigger;
};

TEST_F(Sentences, StrikeAndMoveInTheirTime) {
  struct Case {
    const char *sentence, *parameter;
    int32_t most;  // blows for each enemy
    const char* hurt;
    Vector2 attacker, target;  // where they stand in the end
  };
  // Times in the parameters are seconds, at 60 frames each: 0.3 is frame 18, and 0.2 is each
  // twelfth frame. A most of 3 ends the same series at 36, and 0 sets no limit. The sentence with
  // three times hurts only twice, as its last place, 90,0, is far from the target. Pull_Direction
  // moves the target by 3, from 2 to 5.
  const Case cases[] = {{"Attack", "Self||Attack", 0, "0 ", {0, 0}, {2, 0}},
                        {"Attack_Delay", "Self||Attack||0.3", 0, "18 ", {0, 0}, {2, 0}},
                        {"Attack_Multiple", "Self||Attack||0.2||1", 0, "12 24 36 48 59 ", {0, 0}, {2, 0}},
                        {"Attack_Multiple", "Self||Attack||0.2||1", 3, "12 24 36 ", {0, 0}, {2, 0}},
                        {"Attack_Multiple_Time_Position", "Self||Attack||0,0.5,0.5||1,0,2,0,90,0", 0, "1 31 ", {0, 0}, {2, 0}},
                        {"Pull_Position", "Caster||0||20", 0, "", {0, 0}, {0, 0}},
                        {"Pull_Direction", "Caster||Target||3||20", 0, "", {0, 0}, {5, 0}},
                        {"Flash_Position", "1", 0, "", {1.5f, 0}, {2, 0}},
                        {"Rush_Position", "1||20", 0, "", {1.5f, 0}, {2, 0}},
                        {"Rush_Position_TimeLineJump", "1||20||0.5", 0, "", {1.5f, 0}, {2, 0}},
                        {"Rush_Direction", "20", 0, "", {5, 0}, {2, 0}},
                        {"Flash_Direction", "", 0, "", {5, 0}, {2, 0}},
                        {"Spawn_Projectile", "901", 0, "6 ", {0, 0}, {2, 0}},
                        {"Spawn_Projectile", "902", 0, "30 ", {0, 0}, {2, 0}},
                        {"Spawn_GroundEffect", "901", 0, "30 89 148 ", {0, 0}, {2, 0}}};
  // Ids follow the order of the cases, and the loop below counts again from the same start, so
  // both loops have to go through the list alike.
  int32_t id = 90000;
  for (const Case& c : cases)
    AddRows("SkillDetail.csv", std::to_string(id++) + "," + c.sentence + ",\"" + c.parameter + "\"," + std::to_string(c.most) +
                                   ",1,None,,Self,,Enemy,Enemy,Near,False,Circle,5,5,0,None,10,6,6,False,None,0,0,0,0,0,0,0,0,0\n");
  // This row and the one for the ground effect name 90000, the id of the first case. That plain
  // attack therefore has to stay first in the list.
  const std::string flight = R"(,,,90000,0,Circle,"0.3,0.3",0.5,12,12,0,9,0,0,0,0,9999,"0,0","0,0",True,0,0,0,1,0,1,False,False,False,)";
  // 902 differs from 901 only by DestroyCollision, and hurts at frame 30 instead of 6.
  AddRows("Projectile.csv", "901," + flight + "\n902,DestroyCollision" + flight + "\n");
  AddRows("GroundEffectBase.csv", "901,3,0.5,2.6,1,0,,0,0,0,90000,0,0,0,0\n");
  Load();
  id = 90000;
  for (const Case& c : cases) {
    SCOPED_TRACE(c.sentence + std::string(" ") + c.parameter);
    Begin();
    attacker->SetPosition({0, 0});
    attacker->SetDirection(DirectionType::RIGHT);
    target->SetPosition({2, 0});
    Play(1);
    Use(id++);
    // This also plays 201 frames, so the positions below are the final ones.
    EXPECT_EQ(WhenHurt(200), c.hurt);
    EXPECT_EQ(attacker->CenterPosition(), c.attacker);
    EXPECT_EQ(target->CenterPosition(), c.target);
    EXPECT_EQ(TakeErrors(), "");
  }
}

TEST_F(Sentences, HelpTheirOwnerOnlyWhereTheyMeetSomebody) {
  AddRows("SkillDetail.csv",
          "90000,Heal,Self||Attack,0,1,None,,Self,,Self,Enemy,Near,False,Circle,3,3,0,None,10,6,6,False,None,"
          "0,0,0,0,0,0,0,0,0\n");
  Load();
  // The circle reaches 3. At 9 it holds no enemy and the heal is left out; at 2 it adds 100 to the
  // 500.
  for (const float distance : {9.f, 2.f}) {
    Begin();
    attacker->SetPosition({0, 0});
    target->SetPosition({distance, 0});
    attacker->SetHP(500);
    Play(1);
    Use(90000);
    EXPECT_EQ(attacker->HP, distance > 3 ? 500 : 600);
  }
}
}
