#include "balance/index/skills.hpp"
#include "battle/objects/buff_container.hpp"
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

size_t Buffs(const BattleObjectBase& _object) {
  size_t count = 0;
  for (const auto& buffs : _object.Buffs.Containers()) count += buffs->BuffCount();
  return count;
}

TEST_F(Abilities, PassivesWaitForTheirMoment) {
  struct Case {
    const char* what;
    int32_t passive;
    int times;
    std::function<void(UnitBase&, BattleObjectBase*)> happens;
  };
  const Case cases[] = {
      {"kills", 43, 15, [](UnitBase& _unit, BattleObjectBase* _other) { _unit.OnKillWithKilled.Raise(_other); }},
      {"hits", 122, 10, [](UnitBase& _unit, BattleObjectBase* _other) { _unit.OnAttackWithHitList.Raise({_other}); }},
      {"blows taken", 46, 15, [](UnitBase& _unit, BattleObjectBase* _other) { _unit.OnAttackedWithAttacker.Raise(_other); }},
      {"skills", 172, 1, [](UnitBase& _unit, BattleObjectBase*) { _unit.Event_OnStartSkill.Raise(SkillType::ActiveSkill); }},
      {"a critical hit", 44, 1, [](UnitBase& _unit, BattleObjectBase*) { _unit.OnCriticalAttack.Raise(); }},
      {"little health", 42, 2, [](UnitBase& _unit, BattleObjectBase*) { _unit.SetHP(_unit.HP * 6 / 10); }},
      {"nothing", 47, 0, [](UnitBase&, BattleObjectBase*) {}}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.what);
    Battle().SetBattle(ContentsType::Trial, BasicPlayer(TeamForce::Force1));
    UnitBase& hero = *Battle().spawn.SpawnUnit_PC(1, TeamForce::Force1);
    UnitBase* other = Battle().spawn.SpawnUnit_Monster(2001, {});
    other->SetPosition({9, 0});
    hero.SkillManager->AddPassive(c.passive, 1);
    Play(1);
    EXPECT_EQ(Buffs(hero), 0u);
    for (int i = 0; i < c.times; i++) {
      EXPECT_EQ(Buffs(hero), 0u) << i;
      c.happens(hero, other);
    }
    Play(1);
    EXPECT_EQ(Buffs(hero), 1u);
  }
}

TEST_F(Abilities, BuffsOfAKindGiveWayToHigherOnes) {
  Battle().SetBattle(ContentsType::Trial, BasicPlayer(TeamForce::Force1));
  UnitBase& hero = *Battle().spawn.SpawnUnit_PC(1, TeamForce::Force1);
  const double speed = static_cast<double>(hero.TotalStat().AttackSpeed);
  const auto gain = [&] { return std::lround((static_cast<double>(hero.TotalStat().AttackSpeed) - speed) * 1000); };
  constexpr int32_t faster = 8;  // by a quarter at the highest level, 200; one at a time
  hero.Buffs.AddBuff(&hero, faster, 1, {.skillLevel = 200});
  EXPECT_EQ(gain(), 250);
  hero.Buffs.AddBuff(&hero, faster, 3, {.skillLevel = 1});  // waits
  EXPECT_EQ(gain(), 250);
  Play(70);
  EXPECT_EQ(gain(), 130);  // stats of this kind have two decimals
  Play(120);
  EXPECT_EQ(gain(), 0);
}
}
