#include "ui/battle/battle_optimization_manager.hpp"

#include <gtest/gtest.h>

TEST(BattleOptimization, FollowsTheFrameRateUpToWhatIsChosen) {
  using enum GraphicQualityType;
  const struct {
    GraphicQualityType chosen;
    float frameRate;
    GraphicQualityType after;
  } steps[] = {{High, 60, High}, {High, 30, Middle},   {High, 50, Middle}, {High, 20, Low},      {High, 20, Low},    {High, 60, Middle},
               {High, 60, High}, {Middle, 60, Middle}, {Middle, 20, Low},  {Middle, 60, Middle}, {Lower, 10, Lower}, {Lower, 60, Lower}};
  BattleOptimizationManager manager;
  for (const auto& [chosen, frameRate, after] : steps) {
    GraphicQualityType quality = chosen;
    for (float time = 0; time < 30.2f; time += 1 / frameRate) quality = manager.Update(chosen, 1 / frameRate, 60);
    EXPECT_EQ(quality, after) << ToText(chosen) << " at " << frameRate;
  }
}
