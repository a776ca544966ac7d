#include "balance/index/changed_tables.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/wealth.hpp"
#include "base/biginteger_manager.hpp"
#include "growth/rules/snapshot.hpp"
#include "growth/rules/stat_values.hpp"

using namespace Growth;
using enum StatusType;

TEST_F(Index, PowerWeighsWhatAPlayerEndsUpWith) {
  Use({{"StatusTotalPower",
        "1,FinalAttack_OnlyValue,Attack,1\n2,FinalHealth_OnlyValue,MaxHealthPoint,0.1\n"
        "3,FinalEnemyKillHealing_OnlyValue,EnemyKillHealing,2\n4,FinalAttack,AttackPercent,1\n"}});
  Totals totals;
  totals.player.Add(Attack, BigInteger(100));
  totals.player.Add(MaxHealthPoint, BigInteger(1000));
  totals.player.Add(EnemyKillHealing, BigInteger(10));
  totals.player.AddRate(AttackPercent, 0.5);
  EXPECT_EQ(totals.PlayerPower(), 150 + 100 + 20 + 75);

  Use({{"StatusTotalPower", "1,FinalAttack_OnlyValue,Attack,2\n2,Custom,CoolTime,1\n3,Custom,CriticalChance,1\n"}});
  totals.player.AddRate(CoolTime, 0.2);
  EXPECT_EQ(totals.PlayerPower(), 300 + 1000 + 10 + 300 * 10000 / 8000);  // these two weigh what attack counted for
  totals.player.AddRate(CriticalChance, 0.1);
  totals.player.AddRate(CriticalMultiplier, 1.5);
  EXPECT_EQ(totals.PlayerPower(), 300 + 1000 + 10 + 375 + 45);
}

TEST_F(Index, LimitsHoldAfterEachSource) {
  Use({{"CharacterStatus",
        Row("CharacterStatus", {{"StatusType", "CriticalChance"}, {"Min", "0"}, {"Max", "0.5"}, {"Measure", "Percent"}}) +
            Row("CharacterStatus", {{"StatusType", "Attack"}, {"Min", "1.75"}, {"Measure", "Number"}})}});
  Stats total;
  const auto add = [&](double _chance, int32_t _attack) {
    Stats source;
    source.Add(CriticalChance, _chance);
    source.Add(Attack, double(_attack));
    total.AddWithin(source, true);
  };
  add(0.3, -4);
  EXPECT_EQ(total.Number(Attack), 1);
  add(0.4, 5);
  EXPECT_EQ(total.Rate(CriticalChance), 0.5);
  add(-0.2, 0);
  EXPECT_DOUBLE_EQ(total.Rate(CriticalChance), 0.3);
  EXPECT_EQ(total.Number(Attack), 6);
}

TEST_F(Index, WholeNumbersLoseTheirFractionBeforeTheyAreScaled) {
  Use();
  Stats stats;
  stats.AddScaled(Attack, 150.7, 1);
  stats.AddScaled(Attack, 1.9, 0.6);
  EXPECT_EQ(stats.Number(Attack), 150);
  stats.Add(Attack, 1.9 * 0.6);  // companions grow the other way round
  EXPECT_EQ(stats.Number(Attack), 151);
  stats.AddRate(AttackPercent, 0.1);
  stats.AddRate(AttackPercentPlus, 0.1);
  EXPECT_EQ(stats.FinalAttack(), 182);  // 166, then 182: each layer cuts by itself
}

TEST_F(Index, AWornItemCountsTwiceAndItsRelicHelpsOnce) {
  Use();
  const auto attack = [](const GrowthState& _state) { return Totals(_state, {}, 0).player.Rate(AttackPercent); };
  GrowthState state;
  SEquip& sword = ItemOf(state.equips, 1);
  sword.lv = 10;
  const double owned = attack(state);
  state.playercharacter.equipids[EquipmentType::Weapon] = 1;
  const double worn = attack(state) - owned;
  EXPECT_GT(owned, 0);
  EXPECT_GT(worn, 0);
  for (const TableData_Relic& row : TableManager::Relic::GetRelicList())
    if (row.Status == WeaponEquipAttackPercentIncrease) ItemOf(state.relics, row.ID).lv = row.MaxLevel;
  const double help = Totals(state, {}, 0).player.Rate(WeaponEquipAttackPercentIncrease);
  EXPECT_GT(help, 0);
  EXPECT_NEAR(attack(state) - owned, worn * (1 + help), 1e-9);
}

TEST_F(Index, SnapshotsKeepEveryDigit) {
  const std::pair<BigInteger, const char*> cases[] = {{0, "0"}, {7, "7"}, {1005, "1A 5"}, {1000000, "1B"}, {12345678, "12B 345A 678"}};
  for (const auto& [number, text] : cases) EXPECT_EQ(NumberText(number), text);
  const BigInteger large = *BigInteger::Parse("900700050003000000000000000000120034");
  EXPECT_EQ(BigintegerManager::StringSuffixToBigInteger(NumberText(large)), large);
}

TEST_F(Index, ASnapshotIsAsStrongAsItsPlayer) {
  Use();
  GrowthState state;
  state.playercharacter.statuslv[Attack] = 3000;
  for (const int32_t id : {1001, 1002}) ItemOf(state.companions, id).lv = 30;
  SCompanionPresetData& together = state.preset.companion.Edit().emplace_back();
  together.contents = static_cast<int32_t>(ContentsType::Stage);
  together.items = {1002, 0, 1001};
  const SVerifyPlayer player = Snapshot(state, EntryPreset(state, "no record", ContentsType::Trial), 1, {});
  ASSERT_EQ(player.companions.size(), 2u);
  EXPECT_EQ(player.companions[1].slot, 2);
  EXPECT_EQ(SnapshotPower(player), TotalPower(state, Totals(state, {}, 0)));
}

// Each kind of growth by itself, on top of a hero without any.
TEST_F(Index, EachSourceBringsWhatItsLevelSays) {
  Use({{"SkillGrowSetting", "SkillHoldStatusBasic,0.5\nSkillMaxAwaken,10\nSkillMaxLevel,50\n"},
       {"EquipmentSetting", "EquipmentEquipStatusBasic,0.1\nEquipmentMaxLevel,100\nEquipmentComposeAllLimitGrade,\"UR,1\"\n"}});
  EXPECT_DOUBLE_EQ(CalculateManager::Skill::GetSkillHoldStatusRatio(4, 0), 0.7);
  EXPECT_DOUBLE_EQ(CalculateManager::Skill::GetSkillHoldStatusRatioDifference(4, 0), 0.2);
  EXPECT_DOUBLE_EQ(CalculateManager::Equipment::GetEquipmentEquipStatusRatio(50, 0), 0.55);
  EXPECT_EQ(CalculateManager::Equipment::GetEquipmentAwakenStatusRatio(3, 0), 1);  // without a number of steps
}

TEST_F(Index, StarsBeforeTheOneInWorkAreFull) {
  Use();
  using namespace TableManager::Constellation;
  const TableData_Constellationbase& sign = *GetConstellationBase(ConstellationType::Sheep);
  const auto brings = [&](int32_t _star, int32_t _level, StatusType _type) {
    GrowthState state, none;
    SConstellation& own = ItemOf(state.constellations, sign.ID);
    own.star = _star;
    own.lv = _level;
    return Totals(state, {}, 0).player.Rate(_type) - Totals(none, {}, 0).player.Rate(_type);
  };
  const int32_t stars = static_cast<int32_t>(GetConstellationDetailList(sign.Type).size());
  double whole = 0;
  for (int32_t star = 1; star <= stars; star++) {
    const auto& detail = *GetConstellationDetailWithPointNumber(sign.Type, star);
    if (detail.StatusType == sign.CompleteStatus) whole += detail.Value * detail.MaxLevel;
  }
  EXPECT_NEAR(brings(stars + 1, 0, sign.CompleteStatus), whole + sign.CompleteStatusValue, 1e-9);
  EXPECT_LT(brings(stars, 0, sign.CompleteStatus), whole + sign.CompleteStatusValue);  // the last star only begun
}

TEST_F(Index, BoostsEndAndOptionsCountEachTime) {
  Use();
  const DateTime now(2026, 12, 23);
  GrowthState state;
  const auto& booster = TableManager::Wealth::GetStatusIncreaseBoosterWithID(1);
  ASSERT_TRUE(booster);
  const double before = Totals(state, now, 0).player.Rate(booster->StatusType);
  ItemOf(state.statusboosts, 1).endtime = now.AddSeconds(60);
  EXPECT_NEAR(Totals(state, now, 0).player.Rate(booster->StatusType) - before, booster->StatusValue, 1e-9);
  EXPECT_EQ(Totals(state, now.AddSeconds(60), 0).player.Rate(booster->StatusType), before);

  SRandOptionWithLock option;
  for (const TableData_Awakenpoweroption& row : TableManager::Overleap::GetAwakenPowerOptionList())
    if (row.StatusType == StatusType::BossDamage || option.tableid == 0) option.tableid = row.ID;
  const StatusType type = TableManager::Overleap::GetAwakenPowerOptionWithID(option.tableid)->StatusType;
  SAwakePowerPresetData& preset = state.preset.awakepower.Edit().emplace_back();
  preset.slot = 2;
  const auto value = [&](int32_t _preset) {
    const Totals totals(state, now, _preset);
    return totals.player.Rate(type) + totals.player.Number(type).ToDouble();
  };
  const double none = value(2);
  preset.items = {option};
  const double once = value(2) - none;
  preset.items = {option, option};
  EXPECT_GT(once, 0);
  EXPECT_NEAR(value(2) - none, 2 * once, 1e-9);
  EXPECT_EQ(value(0), none);  // another set
}
