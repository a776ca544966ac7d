#include "balance/index/skills.hpp"
#include "battle/skill_exercise.hpp"
#include "battle_test.hpp"

namespace {
using Abilities = BattleTest;

TEST_F(Abilities, WorkWithoutAFaultInTheTables) {
  for (const TableData_Skillbase& row : TableManager::Skill::GetSkillBaseList()) {
    SCOPED_TRACE("skill " + std::to_string(row.ID));
    UnitBase& user = BeginSkillExercise(Battle(), row.ID);
    const UnitSkillBase* skill = user.SkillManager->GetSkillWithSkillBaseID(row.ID);
    EXPECT_EQ(!skill, row.SkillType == SkillType::PassiveSkill);
    int starts = 0, ends = 0;
    for (int i = 0; i < 1200; i++) {
      const bool wasRunning = skill && skill->IsSkillStart();
      Play(1);
      starts += skill && skill->IsSkillStart() && !wasRunning;
      ends += wasRunning && !skill->IsSkillStart();
    }
    EXPECT_TRUE(!skill || starts > 0);
    EXPECT_TRUE(!skill || ends > 0);  // nobody stands still for good
    EXPECT_EQ(TakeErrors(), "");
  }
}
}
