#include "base/form.hpp"
#include "base/json.hpp"
#include "net/protocol/account_requests.hpp"
#include "net/protocol/draws.hpp"
#include "net/protocol/encode.hpp"
#include "net/protocol/growth_requests.hpp"
#include "net/protocol/hub_messages.hpp"
#include "net/protocol/meta_requests.hpp"
#include "net/protocol/mode_requests.hpp"
#include "net/protocol/social_requests.hpp"

#include <gtest/gtest.h>

TEST(ChunkBigint, KeepsEightCharacters) {
  struct Case {
    const char *number, *text, *back;
  };
  for (const Case& each : {Case{"0", "0;0", "0"},
                           {"99999999", "0;99999999", "99999999"},
                           {"123456789", "1;12345678", "123456780"},
                           {"-123456789", "2;-1234567", "-123456700"}}) {
    const SChunkBigint chunk(*BigInteger::Parse(each.number));
    EXPECT_EQ(chunk.Format(), each.text);
    EXPECT_EQ(SChunkBigint::Parse(each.text).ToBigInteger().ToString(), each.back);
  }
  EXPECT_EQ(SChunkBigint::Parse("-2;1234").ToBigInteger(), 12);
  EXPECT_EQ(SChunkBigint::Parse("-2147483648;1").ToBigInteger(), 0);
  for (const char* damaged : {"", "12", ";", "1;", "1;2;3", "1;99999999999"})
    EXPECT_THROW(SChunkBigint::Parse(damaged), BadInput) << damaged;
}

TEST(RewardBag, LeavesOutNothings) {
  SProperty bag(std::vector<WealthValue>{{WealthType::Equip, 1001, 0}, {CurrencyType::Gold, 0}, {WealthType::ManaStone, 5, 3}});
  bag.Add(WealthValue(WealthType::Equip, 1002, 0));
  EXPECT_EQ(ToJson(bag.commons), R"([{"type":1,"id":1001,"amount":"0"}])");
  ASSERT_EQ(bag.manastones.size(), 1u);
  EXPECT_EQ(bag.manastones[0].tableid, 5);
  EXPECT_EQ(SProperty::Parse("Gold,100||Equip,1001,1").commons.size(), 2u);
  EXPECT_THROW(SProperty::Parse("Gold,100||"), BadInput);
}

TEST(Encode, ListsSurviveTheWay) {
  const std::string items = "1,101,102;2,201;2";
  EXPECT_EQ(SHelper_Encode::SkillPresetItems(SHelper_Decode::SkillPresetItems(items)), items);
  EXPECT_EQ(SHelper_Encode::IntList(SHelper_Decode::IntList("3;-4;9")), "3;-4;9");
  EXPECT_TRUE(SHelper_Decode::IntList("").empty());
  for (const char* damaged : {"a", "1;;2", "1,2", "99999999999"}) EXPECT_THROW(SHelper_Decode::IntList(damaged), BadInput) << damaged;
}

TEST(Requests, AbsentFieldsStayOut) {
  ReqBossBattleFinish request;
  request.playdata = "{}";
  EXPECT_EQ(WriteForm(TypeOf<ReqBossBattleFinish>(), &request),
            (Form{{"token", ""}, {"playdata", "{}"}, {"point", "0;0"}, {"win", "False"}}));
}

namespace {
TableDataCustom_RewardItem Item(int32_t _weight, int32_t _gold) { return {_weight, WealthValue(CurrencyType::Gold, _gold), nullptr}; }
}  // namespace

TEST(Draws, FollowSeedAndWeights) {
  TableDataCustom_RewardBundle never{1, {Item(0, 1), Item(5, 2), Item(5, 3)}}, empty{2, {}}, worthless{3, {Item(0, 1)}};
  std::map<int32_t, int> counts;
  for (int32_t number = 1; number <= 1000; ++number) {
    const auto rewards = SHelper_Random::GetRewards(7, number, {&empty, &never, &worthless});
    ASSERT_EQ(rewards.size(), 1u);
    ++counts[rewards[0].amount.ToInt32()];
    EXPECT_EQ(rewards[0], SHelper_Random::GetRewards(7 ^ number, 0, {&never})[0]);
  }
  EXPECT_EQ(counts[1], 0);
  EXPECT_NEAR(counts[2], 500, 60);
}

TEST(Draws, PoolsAreDrawnAsOftenAsTheirAmountSays) {
  const auto pool = std::make_shared<std::vector<TableDataCustom_RewardItem>>(std::vector{Item(1, 10)});
  const TableDataCustom_RewardBundle bundle{1, {{1, WealthValue(WealthType::DropPool, 1, 3), pool}}};
  EXPECT_EQ(SHelper_Random::GetRewards(1, 1, {&bundle}).size(), 3u);
}

TEST(Draws, TheSecondRewardComesAsOftenAsItsRate) {
  int often = 0;
  for (int32_t kill = 1; kill <= 1000; ++kill) {
    EXPECT_FALSE(SHelper_Random::Stage::IsOnKillRewardA(5, kill, 0));
    EXPECT_TRUE(SHelper_Random::Stage::IsOnKillRewardA(5, kill, 1));
    often += SHelper_Random::Stage::IsOnKillRewardA(5, kill, 0.255f);
  }
  EXPECT_NEAR(often, 250, 60);
}
