/*
 * Swaps the companions of a running stage battle through RenewPlayer, and in a second test lets
 * the hero die. Both tests start with Begin, let time pass with Play and then read the field:
 * companion slots, the units of Force1 and the kill count. Order matters, because values taken
 * before a change are what the later checks compare with.
 */
#include "battle_test.hpp"

namespace {
using Companions = BattleTest;

TEST_F(Companions, ChangeWhileTheBattleGoesOn) {
  Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1, {1002, 1003}));
  Play(300);
  const auto companions = [&] {
    std::vector<int32_t> ids;
    for (const auto& companion : Battle().field.CompanionUnits) ids.push_back(companion ? companion->ID : 0);
    return ids;
  };
  EXPECT_EQ(companions(), (std::vector<int32_t>{1002, 1003, 0}));
  const Ref<UnitBase_Companion> second = Battle().field.CompanionUnits[1];
  const BigInteger attack = Battle().field.PlayerUnit()->DefaultStat.Attack;

  Battle().RenewPlayer(BasicPlayer(TeamForce::Force1, {1003, 1001, 1004}, 3));
  EXPECT_EQ(companions(), (std::vector<int32_t>{1003, 1001, 1004}));
  // 1003 moves from slot 1 to slot 0, and the equal pointer shows that the same unit was kept
  // rather than spawned anew.
  EXPECT_EQ(Battle().field.CompanionUnits[0].Get(), second.Get());  // stayed
  EXPECT_EQ(Battle().field.PlayerUnit()->DefaultStat.Attack, attack * 3);
  EXPECT_EQ(Battle().field.GetUnitListWithTeamForce(TeamForce::Force1).size(), 4u);
  Play(300);

  Battle().RenewPlayer(BasicPlayer(TeamForce::Force1));
  EXPECT_EQ(companions(), (std::vector<int32_t>{0, 0, 0}));
  EXPECT_EQ(Battle().field.GetUnitListWithTeamForce(TeamForce::Force1).size(), 1u);
  Play(300);
}

TEST_F(Companions, RestWhenTheirLeaderHasFallen) {
  Begin(ContentsType::Stage, 1, BasicPlayer(TeamForce::Force1, {1002, 1003}, 3));
  Play(600);
  ASSERT_GT(Battle().field.KillCountMonster, 0);
  Battle().field.PlayerUnit()->Death(nullptr);
  Play(300);  // what is under way still lands
  ASSERT_FALSE(Battle().field.PlayerUnit());
  const int32_t kills = Battle().field.KillCountMonster;
  // The count was taken after the 300 frames of grace, so a single further kill in these 1200
  // fails the test.
  Play(1200);
  EXPECT_EQ(Battle().field.KillCountMonster, kills);
}
}
