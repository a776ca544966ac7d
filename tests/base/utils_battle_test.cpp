#include "base/utils_battle.hpp"

#include <gtest/gtest.h>

using namespace UtilsBattle;

namespace {
TEST(UtilsBattle, RoundsHalvesAwayFromZeroInThePrecisionOfTheValue) {
  const std::pair<float, float> cases[] = {{0.125f, 0.13f}, {-0.125f, -0.13f}, {1.005f, 1.01f},
                                           {2.675f, 2.68f}, {0.285f, 0.29f},   {150000000.f, 150000000.f}};
  for (auto [value, expected] : cases) EXPECT_EQ(RoundDotTwo(value), expected) << value;
  EXPECT_EQ(RoundDotThree(0.0045f), 0.005f);
  EXPECT_EQ(RoundDotTwo(1.005), 1.0);
  EXPECT_TRUE(std::isnan(RoundDotTwo(std::nanf(""))));
}

TEST(UtilsBattle, MeasuresAnglesAndDistances) {
  EXPECT_EQ(GetDistance({3, 4}, {}), 5);
  EXPECT_EQ(GetDistance({0.001f, 0.004f}, {}), 0);
  const std::pair<Vector2, float> angles[] = {{{1, 0}, 90.05f}, {{0, -1}, 180.09f}, {{-1, 0}, 269.95f}, {{1, 1}, 45.02f}};
  for (auto [direction, expected] : angles) EXPECT_EQ(GetAngle(direction), expected);
  EXPECT_EQ(GetCirclePositionWithAngle(1, 0), (Vector2{0, 1}));
  EXPECT_EQ(GetCirclePositionWithAngle(1, 90), (Vector2{-1, 0}));
  EXPECT_EQ(GetCirclePositionWithAngle(2, 45), (Vector2{-1.46f, 1.37f}));
  EXPECT_EQ(GetNormalizedDirection({1, 1}, {1, 1}), Vector2{});
}

TEST(UtilsBattle, SharesOutlines) {
  EXPECT_EQ(GetConeColliderPoints(2, 90).size(), 9u);
  EXPECT_EQ(GetConeColliderPoints(2, 200).data(), GetConeColliderPoints(2, 180).data());
  EXPECT_EQ(GetEllipseColliderPoints({2, 1}).data(), GetEllipseColliderPoints({2, 1}).data());
  EXPECT_EQ(GetEllipseColliderPoints({2, 1})[0], (Vector2{0, 1}));
}

TEST(UtilsBattle, ReadsParametersOfTables) {
  const Params params = SplitWithDelimiter_ReturnString("a||||7||0.5");
  ASSERT_EQ(params.size(), 4u);
  EXPECT_EQ(ParseInt(params, 0, 7), 0);  // there, but no number
  EXPECT_EQ(ParseInt(params, 9, 7), 7);
  EXPECT_EQ(ParseInt(params, 2), 7);
  EXPECT_EQ(ParseFloat(params, 3), 0.5f);
  EXPECT_TRUE(SplitWithDelimiter_ReturnString("").empty());
}
}
