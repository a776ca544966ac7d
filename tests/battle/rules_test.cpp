/*
 * Checks rules of the battle that span several parts: walking speed, damage taken from
 * projectiles, burns from several sources, who can be found while dashing, the ban on skills, and
 * the auto switch. Most tests put their scene into a lambda that starts afresh and returns one
 * measurement, so that runs which differ in a single condition can be compared.
 */
#include "battle/abilities/projectile_base.hpp"
#include "two_heroes.hpp"

namespace {
using Rules = TwoHeroes;

TEST_F(Rules, EachPercentOfSpeedIsFelt) {
  // Returns the way covered in 150 frames. The 20 frames after the stick is pushed come before the
  // measurement, so that getting started doesn't count, and the target stands out of the way.
  const auto walk = [this](Vector2 _way, double _speed) {
    Begin({{StatusType::MoveSpeed, _speed}});
    Battle().OnBattleStandBy();
    target->SetPosition({0, 9});
    attacker->SetPosition({-7, -3});
    Play(20);
    Battle().input.SetMove(_way);
    Play(20);
    const Vector2 from = attacker->CenterPosition();
    Play(150);
    return attacker->CenterPosition() - from;
  };
  // 3 is the base that the percentages refer to: for 10 percent the stat is 3.3, and the way must
  // be 1.1 times as long.
  const float usual = walk({1, 0}, 3).x;
  EXPECT_GT(usual, 7);
  for (const int percent : {2, 4, 10, 14, 20})
    EXPECT_NEAR(walk({1, 0}, 3 + 0.03 * percent).x / usual, 1 + 0.01 * percent, 0.004) << percent << " %";
  // Only the ratio of the two parts is compared, so the length of the way plays no role here.
  const Vector2 slanted = walk({0.98f, 0.2f}, 3);
  EXPECT_NEAR(slanted.y / slanted.x, 0.2 / 0.98, 0.004) << "he goes where the stick points";
}

TEST_F(Rules, ShotsHurtLikeTheirOwner) {
  Begin({}, {{StatusType::TakeNormalMonsterDamage, 0.5}});
  // The resistance is against normal monsters. A projectile has to pass for its owner, so both
  // must give the same 0.5.
  UnitBase* moth = Battle().spawn.SpawnUnit_Monster(2002, {});
  for (BattleObjectBase* by :
       {static_cast<BattleObjectBase*>(moth), static_cast<BattleObjectBase*>(ProjectileBase::SpawnProjectile(*moth, 1, {}))})
    EXPECT_EQ(target->GetMultDamageTotalValueForAttacked(by, ElementType::None, SkillType::DefaultSkill), 0.5);
}

TEST_F(Rules, EachBurnIsAsStrongAsWhoeverLitIt) {
  constexpr int32_t burn = 1;
  // Returns the health lost in 70 frames to the burn of the strong unit, with or without that of
  // the attacker. The first flag decides who lights it first.
  const auto lost = [this](bool _isStrongFirst, bool _isWeakThere) {
    Begin();
    Battle().loadout.SetNumberStatValue(TeamForce::Force3, 1, StatusType::MaxHealthPoint, 1000);
    Battle().loadout.SetNumberStatValue(TeamForce::Force3, 1, StatusType::Attack, 300);
    UnitBase* strong = Battle().spawn.SpawnUnit_PC(1, TeamForce::Force3);
    std::vector<UnitBase*> by{strong};
    if (_isWeakThere) by.insert(_isStrongFirst ? by.end() : by.begin(), attacker);
    for (UnitBase* unit : by) target->Buffs.AddBuff(unit, burn, 3, {.skillLevel = 200});
    Play(70);
    return 1000 - target->HP;
  };
  const BigInteger strongAlone = lost(true, false), both = lost(true, true);
  EXPECT_GT(strongAlone, 0);
  // The strong unit has 300 attack and the weak one 100, so both together do 400 against 300,
  // which is 4 to 3. If the later burn replaced the earlier one, or took over its strength, this
  // would not hold.
  EXPECT_EQ(both * 3, strongAlone * 4);
  EXPECT_EQ(lost(false, true), both);
}

TEST_F(Rules, WhoDashesIsReachedByFriendsAlone) {
  Begin();
  attacker->SetPosition({0, 0});
  target->SetPosition({1, 0});
  Play(1);
  // Both stand within the circle of 5, so distance can't be the reason why the enemy isn't found.
  attacker->IsHitColliderActive = target->IsHitColliderActive = false;
  const auto finds = [this](TargetType1 _side) {
    const SkillRangeTargetInfo area{.collider = ColliderObject::Circle(*attacker, 5, {}), .targetType1 = _side};
    return !Battle().targets.GetCollisionObjectList(*attacker, area, CollisionMode::Hit).empty();
  };
  EXPECT_TRUE(finds(TargetType1::AllyAll));
  EXPECT_FALSE(finds(TargetType1::Enemy));
}

// Common monsters have nothing but their basic attack; captains go on with theirs.
TEST_F(Rules, NoSkillsMeansNoBlowsOfCommonMonsters) {
  constexpr int32_t noSkills = 5;
  Begin();
  for (const int32_t id : {2001, 2101}) {
    UnitBase& monster = *Battle().spawn.SpawnUnit_Monster(id, {});
    UnitSkillBase* blow = monster.SkillManager->DefaultSkillList().at(0);
    monster.Buffs.AddBuff(attacker, noSkills, 1, {});
    EXPECT_EQ(blow->IsDisable, id == 2001);
    // The buff lasts 1 second, or 60 frames; ten more make sure that it is gone.
    Play(70);
    EXPECT_FALSE(blow->IsDisable);
  }
}

TEST_F(Rules, AutoIsTheSwitchOfThePlayerAlone) {
  // Tells whether a companion of the team started a skill within 900 frames. The switches are
  // turned off for the player only, and the seed is fixed, so both calls watch the same duel.
  const auto uses = [this](TeamForce _team) {
    Share::Define::SVerifyPlayer player = BasicPlayer(TeamForce::Force1, {1002}, 20), opponent = BasicPlayer(TeamForce::Force2, {1002}, 20);
    player.startAutoSkill = player.startAutoStyle = false;
    Battle().SetRandomSeed(7);
    Battle().SetBattleForPVP(player, opponent, false);
    Battle().spawn.SpawnInit(ContentsType::PlayerVsPlayer, 0);
    bool hasUsed = false;
    for (int frame = 0; frame < 900; frame++) {
      Play(1);
      for (const UnitBase* unit : Battle().field.GetUnitListWithTeamForce(_team))
        for (const UnitSkillBase* skill : unit->SkillManager->GetCurrentSkillList())
          hasUsed |= unit->IsCompanion() && skill->IsSkillStart();
    }
    return hasUsed;
  };
  EXPECT_FALSE(uses(TeamForce::Force1));
  EXPECT_TRUE(uses(TeamForce::Force2));
}
}
