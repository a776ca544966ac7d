/*
 * Checks what a single blow, heal or burn does to health, statistics and the battle log. Begin
 * sets up two heroes with the given changes to their stats, Blow builds a plain hit from attacker
 * to target, and the tests alter that hit before they pass it to ReceiveDamage. The expected
 * numbers rest on the fixture's values of 100 attack and 1000 health.
 */
#include "two_heroes.hpp"

namespace {
class Hits : public TwoHeroes {
 protected:
  // An ordinary basic attack, worth _factor times the attack of its owner. Tests change single
  // fields of the copy they get, so a field left out here keeps its default in all of them.
  DamageInfo Blow(float _factor = 1) const {
    return {.owner = attacker,
            .target = target,
            .ownerType = OwnerType::Self,
            .statType = StatusType::Attack,
            .skillType = SkillType::DefaultSkill,
            .statMult = _factor};
  }
};

TEST_F(Hits, HurtAsTheRulesSay) {
  using enum StatusType;
  struct Case {
    const char* what;
    Changes attacker, target;
    float factor;
    SkillType skill;
    ElementType element;
    int32_t damage;
  };
  const SkillType basic = SkillType::DefaultSkill, active = SkillType::ActiveSkill;
  const ElementType none = ElementType::None, fire = ElementType::Fire;
  // Most rows show one rule by itself. Bonuses of a kind are added before they multiply, while
  // each Plus stat multiplies on its own. Reductions of 0.5 + 0.5 stop at 0.8, which leaves 20 of
  // 100. A critical hit takes 2.5 - 0.5 = 2 times the damage, and a chance of 0.3 - 0.4 falls
  // below zero, so it can't happen. 100 · 0.0001 would be 0.01 and is raised to 1.
  const Case cases[] = {
      {"bare", {}, {}, 1, basic, none, 100},
      {"a stronger blow", {}, {}, 2.5f, basic, none, 250},
      {"at least 1", {}, {}, 0.0001f, basic, none, 1},
      {"bonuses add up", {{Damage, 0.5}, {DefaultSkillDamage, 0.25}}, {}, 1, basic, none, 175},  // 1 + 0.5 + 0.25
      {"bonuses of other skills do not count", {{ActiveSkillDamage, 3}}, {}, 1, basic, none, 100},
      {"… but of this one", {{ActiveSkillDamage, 3}}, {}, 1, active, none, 400},
      {"elements", {{FireAttack, 0.2}}, {{FireResist, 0.5}}, 1, basic, fire, 60},                                       // 1.2 · (1 - 0.5)
      {"Plus multiplies", {{Damage, 0.5}, {ActiveSkillDamage_Plus, 1}, {Damage_Plus, 0.5}}, {}, 1, active, none, 450},  // 1.5 · 2 · 1.5
      {"against heroes", {{PlayerCharacterDamage, 0.4}}, {}, 1, basic, none, 140},
      {"with a sword in his hand", {{OneHandMeeleDamage, 0.1}, {MagicianDamage, 5}}, {}, 1, basic, none, 110},
      {"reductions add up", {}, {{Reduction, 0.25}, {TakeDefaultSkillDamage, 0.25}}, 1, basic, none, 50},
      {"… to 80 percent", {}, {{Reduction, 0.5}, {TakeDefaultSkillDamage, 0.5}}, 1, basic, none, 20},
      {"critical", {{CriticalChance, 1}, {CriticalMultiplier, 2.5}}, {{TakeCriticalMultiplier, 0.5}}, 1, basic, none, 200},
      {"not critical", {{CriticalChance, 0.3}, {CriticalMultiplier, 2.5}}, {{TakeCriticalChance, 0.4}}, 1, basic, none, 100},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.what);
    // A new battle for each row: the checks below count on full health and on statistics that
    // start from zero.
    Begin(c.attacker, c.target);
    DamageInfo blow = Blow(c.factor);
    blow.skillType = c.skill;
    blow.elementType = c.element;
    const auto result = target->ReceiveDamage(blow);
    ASSERT_TRUE(result);
    EXPECT_EQ(result->resultDamage, c.damage);
    EXPECT_EQ(target->HP, 1000 - c.damage);
    EXPECT_EQ(Battle().statistics.GetTotalDamage(TeamForce::Force1), c.damage);
  }
}

TEST_F(Hits, KillOnce) {
  Begin({}, {});
  struct Witness : Object {
    void See(BattleObjectBase* _killer) { killers.push_back(_killer); }
    std::vector<BattleObjectBase*> killers;
  } witness;
  target->OnDeathWithAttacker.Add(&witness, &Witness::See);
  attacker->SetHP(500);
  // Ten blows of 100 use up 1000 health. The last two hit a dead target and must neither count as
  // a kill nor call the witness again.
  for (int i = 1; i <= 12; i++) {
    const auto result = target->ReceiveDamage(Blow());
    // The result may be empty, so it is tested before isKill is read.
    EXPECT_EQ(result && result->isKill, i == 10) << i;
  }
  EXPECT_EQ(witness.killers, std::vector<BattleObjectBase*>{attacker});
  EXPECT_TRUE(target->IsDeath());
  EXPECT_EQ(attacker->HP, 530);  // his reward for a kill
  EXPECT_EQ(Battle().statistics.GetKillCount(TeamForce::Force1), 1);
  // Healing doesn't bring back the dead.
  target->Heal(attacker, 100);
  EXPECT_EQ(target->HP, 0);
}

TEST_F(Hits, Heal) {
  Begin({}, {});
  target->SetHP(100);
  DamageInfo help = Blow(0.5f);
  help.damageType = DamageType::Heal;
  target->ReceiveDamage(help);
  // 100 · 0.5 = 50, on top of the 100 that were left.
  EXPECT_EQ(target->HP, 150);
  // With this owner type the value comes from the one who is hit: 1000 · 0.5 = 500, so 150 becomes
  // 650, and the next 500 are cut off at 1000.
  help.ownerType = OwnerType::Hit;  // by his own health, never beyond it
  help.statType = StatusType::MaxHealthPoint;
  target->ReceiveDamage(help);
  EXPECT_EQ(target->HP, 650);
  target->ReceiveDamage(help);
  EXPECT_EQ(target->HP, 1000);
  EXPECT_EQ(target->HP_Ratio, 1);
}

TEST_F(Hits, DoNotReachTheInvincible) {
  Begin({}, {});
  target->SetInvincible_Origin(true);
  EXPECT_FALSE(target->ReceiveDamage(Blow()));
  EXPECT_EQ(target->HP, 1000);
}

// A burn counts once in each frame, whoever adds to it.
TEST_F(Hits, Burn) {
  Begin({}, {{StatusType::FireResist, 0.5}});
  DamageInfo burn = Blow();
  burn.elementType = ElementType::Fire;
  burn.fixedDamage = 60;
  target->ReceiveDotDamage(attacker, burn);
  target->ReceiveDotDamage(attacker, burn);
  // ReceiveDotDamage only notes the burn. Health moves in UpdateObject, and by 60 in all instead
  // of 120.
  EXPECT_EQ(target->HP, 1000);
  target->UpdateObject();
  EXPECT_EQ(target->HP, 940);
}

TEST_F(Hits, AreWrittenDownForWhoWantsIt) {
  BattleLog log;
  Begin({}, {});
  target->ReceiveDamage(Blow());  // nobody does
  Battle().log = &log;
  DamageInfo blow = Blow();
  blow.skillID = 7;
  // The blow before the log was set left 900 health, so the ninth of these kills. That is the one
  // finalAttackCount below.
  for (int i = 0; i < 9; i++) target->ReceiveDamage(blow);
  attacker->SetHP(500);
  blow.damageType = DamageType::Heal;
  attacker->ReceiveDamage(blow);
  const BattleLog::BattleLogSkillData& skill = log.skills.at({1, 7});
  EXPECT_EQ(skill.totalSkillDamages, 900);
  EXPECT_EQ(skill.finalAttackCount, 1);
  EXPECT_EQ(skill.totalSkillHeals, 100);
  // The target and the attacker himself, whom the heal reached under the same skill.
  EXPECT_EQ(skill.hitTargets.size(), 2u);
  EXPECT_EQ(log.units.at(1).totalDamage, 900);
  EXPECT_EQ(log.units.at(1).totalHealed, 100);
  EXPECT_EQ(log.units.size(), 1u);  // the player's side alone
  // The battle outlives this local log, so the pointer has to be taken back before the function
  // ends.
  Battle().log = nullptr;
}

TEST_F(Hits, TellWhatTheyAreMadeOf) {
  Begin({{StatusType::Damage, 0.5}, {StatusType::CriticalChance, 1}, {StatusType::CriticalMultiplier, 2}}, {{StatusType::Reduction, 0.25}});
  BattleLog log;
  int heard = 0;
  log.whenHurt = [&](const BattleLog::Hit& _hit) {
    // Counted ahead of the assertions, and checked at the end: if the callback were never called,
    // its expectations would pass unseen.
    heard++;
    ASSERT_TRUE(_hit.factors);
    const auto& [value, skill, bonuses, reduction, spread, critical] = *_hit.factors;
    EXPECT_EQ(value, 100);
    EXPECT_EQ((std::array{skill, bonuses.Total(), reduction, spread, critical}), (std::array{1.5, 1.5, 0.25, 1., 2.}));
    // The product is 337.5, and the fraction is dropped. The reduction is reported as 0.25 but
    // enters as 1 - 0.25.
    EXPECT_EQ(_hit.amount, 337);  // 100 · 1.5 · 1.5 · 0.75 · 2
  };
  Battle().log = &log;
  target->ReceiveDamage(Blow(1.5f));
  Battle().log = nullptr;
  EXPECT_EQ(heard, 1);
}
}
