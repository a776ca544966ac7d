/*
 * Checks how a battle gets under way: the countdown of a duel, leaving it early, a skill pressed
 * too soon, and the cooltimes at the start of a stage. The duel tests call StandByForADuel first
 * and then Wait, which runs the whole scene and not just the battle, so the countdown goes on as
 * it does in the game.
 */
#include "battle_test.hpp"

namespace {
class Flow : public BattleTest {
 protected:
  void StandByForADuel() {
    Battle().SetBattleForPVP(BasicPlayer(TeamForce::Force1), BasicPlayer(TeamForce::Force2), false);
    Battle().spawn.SpawnInit(ContentsType::PlayerVsPlayer, 0);
    while (Battle().CurrentBattleState != BattleState::StandBy) Wait(world->fixedStep);
  }
  // Runs whole steps until at least _seconds have passed, so it can overshoot by up to a step.
  void Wait(double _seconds) {
    for (double gone = 0; gone < _seconds; gone += world->fixedStep) world->RunFrame(world->fixedStep);
  }
};

TEST_F(Flow, ADuelCountsDown) {
  StandByForADuel();
  Wait(2.8);
  EXPECT_EQ(Battle().CurrentBattleState, BattleState::StandBy);
  // 2.8 + 0.3 = 3.1 seconds, so the countdown has to end between the two checks.
  Wait(0.3);
  EXPECT_EQ(Battle().CurrentBattleState, BattleState::Playing);
}

TEST_F(Flow, ADuelThatIsLeftWhileItCountsDownNeverStarts) {
  StandByForADuel();
  Battle().CleanBattle();
  Wait(4);
  EXPECT_EQ(Battle().CurrentBattleState, BattleState::None);
}

TEST_F(Flow, ASkillThatIsPressedBeforeADuelComesFirst) {
  StandByForADuel();
  // Without this a cooltime could keep the skill back, and the test would say nothing about the
  // countdown.
  Battle().field.PlayerUnit()->SkillManager->GetSkillWithSkillSlot(SkillSlot::SLOT2)->SetCurrentCooltime(0);
  Battle().input.SetIsEnter(true);
  Battle().input.OnPointerDownSkillButton(SkillSlot::SLOT2);
  Battle().input.OnPointerUpSkillButton();
  Wait(2.8);
  EXPECT_FALSE(Battle().field.PlayerUnit()->IsStateSkill());
  Wait(0.3);
  const auto record = Battle().record.GetVerifyPlayData().replayData;
  EXPECT_EQ(record.skillSlots, List<int32_t>({2}));
}

// The idle battle begins with the chosen set as if it had just been chosen.
TEST_F(Flow, SetsOfSkillsRestAtTheStartOfTheIdleBattle) {
  Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1));
  EXPECT_EQ(Battle().SkillPresetChangeCooltime, Battle().constants.PreSetSwapCoolTime);
  EXPECT_EQ(Battle().StyleChangeCooltime, Battle().constants.StyleChangeCooltime);
}
}
