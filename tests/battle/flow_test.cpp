#include "battle_test.hpp"

namespace {
using Flow = BattleTest;

TEST_F(Flow, ADuelThatIsLeftWhileItCountsDownNeverStarts) {
  const auto player = BasicPlayer(TeamForce::Force1), opponent = BasicPlayer(TeamForce::Force2);
  const auto begin = [&] {
    Battle().SetBattleForPVP(player, opponent, false);
    Battle().spawn.SpawnInit(ContentsType::PlayerVsPlayer, 0);
    while (Battle().CurrentBattleState != BattleState::StandBy) world->RunFrame(world->fixedStep);
  };
  const auto wait = [&](double _seconds) {
    for (double gone = 0; gone < _seconds; gone += world->fixedStep) world->RunFrame(world->fixedStep);
  };
  begin();
  wait(2.8);
  EXPECT_EQ(Battle().CurrentBattleState, BattleState::StandBy);
  wait(0.3);
  EXPECT_EQ(Battle().CurrentBattleState, BattleState::Playing);

  begin();
  Battle().CleanBattle();
  wait(4);
  EXPECT_EQ(Battle().CurrentBattleState, BattleState::None);
}

// The idle battle begins with the chosen set as if it had just been chosen.
TEST_F(Flow, SetsOfSkillsRestAtTheStartOfTheIdleBattle) {
  Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1));
  EXPECT_EQ(Battle().SkillPresetChangeCooltime, Battle().constants.PreSetSwapCoolTime);
  EXPECT_EQ(Battle().StyleChangeCooltime, Battle().constants.StyleChangeCooltime);
}
}
