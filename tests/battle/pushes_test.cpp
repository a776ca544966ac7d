/*
 * Checks what moves or hinders a unit: knock back, hit stop, chill, stun and the groggy state of
 * bosses, and also how many monsters crowd the field. Effects are set directly on a unit, and Play
 * then gives them frames to show. The tests with bosses and crowds start real content through
 * BattleTest::Begin, because the Begin of the two heroes sets up only their own scene.
 */
#include "balance/index/dungeons.hpp"
#include "two_heroes.hpp"

// Being pushed, stopped, slowed, stunned and knocked down.
namespace {
class Pushes : public TwoHeroes {
 protected:
  // Plays up to 600 frames and stops at the first boss among the units of Force2. It returns null
  // when none comes, so callers assert before they use the pointer.
  UnitBase_BossMonster* WaitForBoss() {
    for (int i = 0; i < 600; i++) {
      Play(1);
      for (const auto& unit : Battle().field.GetUnitListWithTeamForce(TeamForce::Force2))
        if (auto* boss = dynamic_cast<UnitBase_BossMonster*>(&*unit)) return boss;
    }
    return nullptr;
  }
};

TEST_F(Pushes, MoveAsFarAsTheySay) {
  Begin();
  const Vector2 before = target->CenterPosition();
  target->SetKnockBack(before + Vector2(2, 0), 20, attacker);
  Play(30);
  EXPECT_NEAR(target->CenterPosition().x - before.x, 2, 0.02);
  EXPECT_NEAR(target->CenterPosition().y, before.y, 0.02);
}

TEST_F(Pushes, StopForAMomentAndNotAgainAtOnce) {
  Begin();
  // Counts frames until the stop is over; the limit of 100 keeps a stop that never ends from
  // hanging the test.
  const auto stopped = [&] {
    int frames = 0;
    for (; target->IsHitStop() && frames < 100; frames++) Play(1);
    return frames;
  };
  target->SetHitStop(0.1f, true);
  EXPECT_EQ(stopped(), 7);
  // With false a stop is refused so soon after the last one, while true forces it through, as the
  // next call shows.
  target->SetHitStop(0.1f, false);
  EXPECT_EQ(stopped(), 0);
  target->SetHitStop(0.1f, true);
  EXPECT_EQ(stopped(), 7);
}

TEST_F(Pushes, LeaveTheInvincibleAlone) {
  Begin();
  // Off comes second, to show that all three answers return to normal and don't stick.
  for (const bool isOn : {true, false}) {
    target->SetInvincible_Origin(isOn);
    EXPECT_EQ(target->Tenacity(), isOn);
    EXPECT_EQ(target->ImmuneCC(), isOn);
    EXPECT_EQ(target->StateManager.AddStun(), !isOn);
  }
}

TEST_F(Pushes, SlowTheChilledToHalfTheirPaceAtMost) {
  Begin();
  Play(2);
  const float before = target->ObjectSpeed;
  target->AddChillCC_BuffStack(3);
  // The speed is read one frame after the stacks change, both when they are added and when they
  // are taken away.
  Play(1);
  EXPECT_NEAR(target->ObjectSpeed, before / 2, 0.001);
  target->AddChillCC_BuffStack(-3);
  Play(1);
  EXPECT_EQ(target->ObjectSpeed, before);
}

TEST_F(Pushes, StunUntilTheLastStunIsOver) {
  Begin();
  target->StateManager.AddStun();
  target->StateManager.AddStun();
  target->StateManager.RemoveStun();
  EXPECT_TRUE(target->StateManager.IsStun());
  target->StateManager.RemoveStun();
  EXPECT_FALSE(target->StateManager.IsStun());
}

TEST_F(Pushes, CrowdsStayAsSmallAsTheFieldAllows) {
  BattleTest::Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1));
  Play(60);
  // Keeps the hero alive for all 6000 frames, or the crowd would no longer be that of a battle in
  // progress.
  Battle().field.PlayerUnit()->SetInvincible_Origin(true);
  size_t most = 0;
  for (int i = 0; i < 6000; i++) {
    Play(1);
    most = std::max(most, Battle().field.GetUnitListWithTeamForce(TeamForce::Force2).size());
  }
  // Without this lower bound an empty field would pass as well.
  EXPECT_GT(most, 1u);
  EXPECT_LE(most, 18u);
}

TEST_F(Pushes, KnockTheWorldsBossDownForAWhile) {
  BattleTest::Begin(ContentsType::BossBattle, 1, BasicPlayer(TeamForce::Force1));
  Play(60);
  Battle().field.PlayerUnit()->SetInvincible_Origin(true);
  UnitBase_BossMonster* boss = WaitForBoss();
  ASSERT_TRUE(boss);
  boss->AddGroggy(5000);
  EXPECT_TRUE(boss->IsGroggy());
  const float seconds = TableManager::BossBattle::FindBossBattleWithID(1)->BossGroggyTime;
  // Half a second before the time from the table is over; the 300 frames after it go well past the
  // end.
  Play(static_cast<int>(seconds * 60) - 30);
  EXPECT_TRUE(boss->IsGroggy());
  Play(300);
  EXPECT_FALSE(boss->IsGroggy());
}
TEST_F(Pushes, LetTheLastBossStandForAMomentBeforeItFalls) {
  BattleTest::Begin(ContentsType::RelicDungeon, 1, BasicPlayer(TeamForce::Force1));
  UnitBase_BossMonster* boss = WaitForBoss();
  ASSERT_TRUE(boss);
  boss->Death(nullptr);
  const auto falls = [boss] { return boss->anim.animation.Name() == boss->AnimationNames.death; };
  // Five frames short of the delay. The next ten end five frames past it, so the animation has to
  // change within that window.
  Play(static_cast<int>(ConstantsBattle::BossDeathEffectDuration * 60) - 5);
  EXPECT_FALSE(falls());
  Play(10);
  EXPECT_TRUE(falls());
}
}
