/*
 * Plays the skill buttons by hand and checks when a skill starts, where it is aimed and how the
 * speed of the game follows. Press puts the finger on a button, an optional drag aims, and
 * OnPointerUpSkillButton lets go, which is when a skill may start. The hero, the battle and its
 * input are shared by these steps, so their order within a test matters.
 */
#include "base/utils_battle.hpp"
#include "battle_test.hpp"

namespace {
// A hero alone, whose skills the player uses by hand.
class SkillButtons : public BattleTest {
 protected:
  // Both auto switches are off, so that no skill starts unless a test presses it.
  SkillButtons() {
    Share::Define::SVerifyPlayer player = BasicPlayer(TeamForce::Force1);
    player.startAutoSkill = player.startAutoStyle = false;
    Battle().SetBattle(ContentsType::Trial, player);
    hero = Battle().spawn.SpawnUnit_PC(1, TeamForce::Force1);
    Battle().OnBattleStandBy();
    Play(2);
  }
  // SetIsEnter comes first, since letting go outside the button cancels a simple skill. The empty
  // drag stands for a finger that hasn't moved.
  void Press(SkillSlot _slot) {
    Input().SetIsEnter(true);
    Input().OnPointerDownSkillButton(_slot);
    Input().OnPointerDragSkillButton({});
  }
  BattleInputController& Input() { return Battle().input; }
  // Plays one frame before it reads, as the speed follows the input only with the next update.
  float Speed() {
    Play(1);
    return Battle().GameSpeed;
  }
  UnitBase_PlayerCharacter* hero = nullptr;
  static constexpr SkillSlot Aimed = SkillSlot::SLOT1, Simple = SkillSlot::SLOT2;
};

TEST_F(SkillButtons, StartOnRelease) {
  const UnitSkillBase &simple = *Input().FindSkill(Simple), &other = *Input().FindSkill(Aimed);
  EXPECT_TRUE(simple.CanBePressed() && other.CanBePressed());
  Press(Simple);
  Play(1);
  EXPECT_FALSE(hero->IsStateSkill());
  // While one button is held, neither skill can be pressed, not even the one under the finger.
  EXPECT_FALSE(simple.CanBePressed() || other.CanBePressed());
  Input().SetIsEnter(false);  // let go beside it
  Input().OnPointerUpSkillButton();
  EXPECT_FALSE(hero->IsStateSkill());
  Press(Simple);
  Input().OnPointerUpSkillButton();
  EXPECT_TRUE(hero->IsStateSkill());
  EXPECT_FALSE(other.CanBePressed());
  Press(Aimed);  // not while the other one goes on
  Input().OnPointerUpSkillButton();
  EXPECT_EQ(hero->SkillManager->CurrentSkill(), &simple);
}

TEST_F(SkillButtons, AimWhileTimeGoesSlowly) {
  Press(Aimed);
  EXPECT_EQ(Speed(), ConstantsBattle::SKILLINPUT_GAMESPEED);
  const UnitSkillBase& skill = *Input().FindSkill(Aimed);
  EXPECT_TRUE(skill.IsAiming());
  Input().OnPointerDragSkillButton({0, 300});
  // Unlike the simple skill, one that is being aimed still starts when it is let go outside its
  // button.
  Input().SetIsEnter(false);
  Input().OnPointerUpSkillButton();
  EXPECT_TRUE(skill.IsSkillStart());
  // The drag of 300 gives the direction, while the goal lies at the skill's own distance from the
  // hero, rounded to two places.
  EXPECT_EQ(skill.InputPosition, UtilsBattle::RoundDotTwo(hero->CenterPosition() + Vector2{0, skill.Row.ControlVisualSizeX}));
  EXPECT_EQ(Speed(), 1);
}

// Whoever only clicks need not aim: it goes to the nearest enemy, and ahead where there is none.
TEST_F(SkillButtons, AimByThemselvesUntilTheyArePulled) {
  UnitBase* enemy = nullptr;
  UnitSkillBase& skill = *Input().FindSkill(Aimed);
  for (const bool isThere : {false, true}) {
    if (isThere) {
      enemy = Battle().spawn.SpawnUnit_Monster(2001, {});
      enemy->SetPosition(hero->CenterPosition() + Vector2{-1.5f, 0.5f});
      // The enemy has to live until the skill is let go, or there would be nothing to aim at.
      enemy->SetInvincible_Origin(true);
      // Lets the skill of the first round come to its end; its cooltime is then cleared by hand.
      Play(100);
      skill.SetCurrentCooltime(0);
    }
    hero->SetDirection(DirectionType::RIGHT);
    Press(Aimed);
    Input().OnPointerDragSkillButton({2, 1});  // a hand is never quite still
    Play(2);
    // Taken before the release, as the enemy may move afterwards.
    const Vector2 goal = enemy ? enemy->CenterPosition() : Vector2{};
    Input().OnPointerUpSkillButton();
    ASSERT_TRUE(skill.IsSkillStart());
    if (isThere) EXPECT_EQ(skill.InputPosition, UtilsBattle::RoundDotTwo(goal));
    else EXPECT_GT(skill.InputPosition.x, hero->CenterPosition().x);
  }
}

TEST_F(SkillButtons, WaitForTheEndOfAStun) {
  // The first press is let go during the stun and is lost. The second is still held when the stun
  // ends, and starts the skill on release.
  for (const SkillSlot slot : {Simple, Aimed}) {
    hero->StateManager.AddStun();
    Press(slot);
    EXPECT_EQ(Speed(), 1);
    Input().OnPointerUpSkillButton();
    EXPECT_FALSE(hero->IsStateSkill());
    Press(slot);
    Play(1);
    hero->StateManager.RemoveStun();
    Play(1);
    Input().OnPointerUpSkillButton();
    EXPECT_TRUE(hero->IsStateSkill());
    // The skill must be over before the next slot is tried, because a running one blocks the
    // others.
    Play(100);
  }
}

TEST_F(SkillButtons, LetGoOfTheFallen) {
  Press(Aimed);
  EXPECT_LT(Speed(), 1);
  hero->Death(nullptr);
  // Death ends the aiming by itself: time runs normally again though the button is still held, and
  // the release that follows must find nothing to start.
  EXPECT_EQ(Speed(), 1);
  Input().OnPointerUpSkillButton();
  EXPECT_FALSE(Input().IsInputState());
}
}
