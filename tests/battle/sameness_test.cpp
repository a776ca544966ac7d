/*
 * Checks that a battle comes out the same each time when its seed and input are the same. Each
 * test adds a callback to the battle clock that collects Battle().Hash(), plays the battle again
 * under other conditions and compares the lists. The conditions are game speed, earlier battles,
 * the fast mode of duels and a replay from the record. The callback has to be added after the
 * battle is set up and before its frames are played.
 */
#include "battle_test.hpp"
#include "core/prefs_manager.hpp"

namespace {
using Share::Define::SVerifyPlayer;

class Sameness : public BattleTest {
 protected:
  // Checks every 100 frames of a minute and a half.
  std::vector<uint64_t> PlayStage(float _speed, int32_t _seed = 7) {
    // Hashes are taken by frame number and not by time, so lists from different speeds line up.
    // The upper limit matters because a fast step can run beyond the last frame asked for.
    std::vector<uint64_t> hashes;
    PrefsManager::DeleteAll();  // the idle battle goes on with the style of the last one
    Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1, {1002, 1003, 1004}), _seed);
    Battle().clock.AddUpdate("check", 60, [&](float) {
      if (Battle().FrameCount % 100 == 0 && Battle().FrameCount <= 5400) hashes.push_back(Battle().Hash());
    });
    PlayUntil(5400, _speed);
    return hashes;
  }
};

TEST_F(Sameness, AtAnySpeedAndAfterOtherBattles) {
  const std::vector<uint64_t> first = PlayStage(1);
  // 5400 / 100 = 54, so no check was skipped or taken twice.
  ASSERT_EQ(first.size(), 54u);
  EXPECT_GT(Battle().field.KillCountMonster, 50);
  EXPECT_EQ(PlayStage(3), first);
  // Another seed must give other hashes, or equal lists would prove nothing. The run after it
  // returns to the first seed and shows that nothing of this battle is left over.
  EXPECT_NE(PlayStage(1, 8), first);
  EXPECT_EQ(PlayStage(30), first);
}

// Behind the curtain it is over in a moment, and comes out as it would have before everybody's eyes.
TEST_F(Sameness, OfAFastDuel) {
  // Returns the scene steps that were needed along with a hash for each of the first 3600 frames.
  // The steps alone may differ between the two modes.
  const auto play = [this](bool _isFast) {
    SVerifyPlayer player = BasicPlayer(TeamForce::Force1, {1002, 1003, 1004}, 20);
    player.startAutoSkill = player.startAutoStyle = true;
    Battle().SetRandomSeed(7);
    Battle().SetBattleForPVP(player, BasicPlayer(TeamForce::Force2, {1005, 1006}, 20), _isFast);
    Battle().spawn.SpawnInit(ContentsType::PlayerVsPlayer, 0);
    std::vector<uint64_t> hashes;
    Battle().clock.AddUpdate("check", 60, [&](float) {
      if (Battle().FrameCount <= 3600) hashes.push_back(Battle().Hash());
    });
    int steps = 0;
    for (; Battle().FrameCount < 3600; steps++) world->RunFrame(world->fixedStep);
    // Guards against a duel in which nothing happens, which would also be the same both times.
    EXPECT_GT(Battle().statistics.GetTotalDamaged(TeamForce::Force1), 0);
    return std::pair(steps, hashes);
  };
  const auto [slowSteps, slow] = play(false);
  const auto [fastSteps, fast] = play(true);
  EXPECT_EQ(fast, slow);
  // The fast duel must need less than a twentieth of the steps.
  EXPECT_LT(fastSteps * 20, slowSteps);
}

// The player does all he can, at random; the record alone repeats it.
TEST_F(Sameness, OfAReplay) {
  const SVerifyPlayer player = BasicPlayer(TeamForce::Force1, {1002, 1003, 1004}, 20);
  Begin(ContentsType::Trial, 1, player);
  // A generator of its own, so the choices of the hand don't draw from the random numbers of the
  // battle.
  BattleRandom hands(3);
  Battle().input.SetIsEnter(true);
  std::vector<uint64_t> hashes;
  const auto play = [&](bool _byHand) {
    hashes.clear();
    Battle().clock.AddUpdate("check", 60, [&](float) { hashes.push_back(Battle().Hash()); });
    for (int i = 0; i < 3000; i++) {
      if (_byHand) {
        // One number picks the input of a frame. Actions 0 to 2 also move the stick, as the chain
        // below starts anew; 10 to 14 let it go, 15 to 29 press a skill button, 30 to 49 release
        // it, and the rest do nothing.
        const int32_t action = hands.GetRandom(0, 100);
        if (action == 0) Battle().SetAutoSkill(!Battle().IsAutoSkill);
        if (action == 1) Battle().ChangeStyle();
        if (action == 2) Battle().ChangeSkillPreset(hands.GetRandom(0, 3));
        if (action < 10) Battle().input.SetMove(Vector2{hands.GetRandom(-1.f, 1.f), hands.GetRandom(-1.f, 1.f)});
        else if (action < 15) Battle().input.SetMove({});
        else if (action < 30) Battle().input.OnPointerDownSkillButton(static_cast<SkillSlot>(hands.GetRandom(1, 8)));
        else if (action < 50) Battle().input.OnPointerUpSkillButton();
      }
      Play(1);
    }
    Battle().OnBattleExit(true);
  };
  play(true);
  // A copy is needed, since the second play clears the list.
  const std::vector<uint64_t> first = hashes;
  const auto record = Battle().record.GetVerifyPlayData();
  EXPECT_GT(record.replayData.frames_SkillUse.size(), 10u);
  EXPECT_EQ(record.replayData.randomValues.size(), 31u);

  Battle().SetRandomSeed(record.replayData.randomSeed);
  Battle().SetBattle(ContentsType::Trial, player);
  // The replay goes in after SetBattle and before the units are spawned, so it is in place from
  // the first frame.
  Battle().SetReplay(record.replayData);
  Battle().spawn.SpawnInit(ContentsType::Trial, 1);
  play(false);
  EXPECT_EQ(hashes, first);
  // The replay keeps a record of its own, and its random values must match those of the original
  // too.
  EXPECT_EQ(Battle().record.GetVerifyPlayData().replayData.randomValues, record.replayData.randomValues);
}
}
