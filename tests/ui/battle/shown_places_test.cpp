#include "ui/battle/shown_places.hpp"

#include "balance/archive.hpp"
#include "balance/index/table_manager.hpp"
#include "base/paths.hpp"
#include "battle/basics/basic_player.hpp"
#include "battle/battle_manager.hpp"
#include "core/restart.hpp"
#include "engine/scene/probe.hpp"

#include <cmath>

namespace {
// How evenly somebody moves from frame to frame.
class Gait {
 public:
  void See(Vector2 _feet, double _seconds) {
    const Vector2 step = (_feet - m_feet) / static_cast<float>(_seconds);
    const float length = std::hypot(step.x, step.y), before = std::hypot(m_step.x, m_step.y);
    if (m_frames++ > 1 && std::max(length, before) > 2) {
      steps++;
      stumbles += std::min(length, before) < 0.4f * std::max(length, before);
      jumps += length > 40;
    }
    m_feet = _feet;
    m_step = step;
  }
  int steps = 0, stumbles = 0, jumps = 0;

 private:
  Vector2 m_feet, m_step;
  int m_frames = 0;
};

class ShownPlacesTest : public SceneTest {
 protected:
  ShownPlacesTest() { TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance")); }
  ~ShownPlacesTest() override { ReleaseManagers(); }
};

// Steps of the battle and frames of the screen do not keep pace: some frames see two steps, some none.
TEST_F(ShownPlacesTest, NobodyTremblesOnTheWay) {
  BattleManager& battle = BattleManager::Instance();
  battle.SetRandomSeed(7);
  battle.SetBattle(ContentsType::Stage, BasicPlayer(TeamForce::Force1, {1002, 1003}, 5));
  battle.spawn.SpawnInit(ContentsType::Stage, 1);
  ShownPlaces places;
  std::map<int32_t, Gait> shown, real;
  for (int frame = 0; frame < 1800; frame++) {
    const double seconds = frame % 3 == 0 ? 1 / 45.0 : 1 / 75.0;
    world->RunFrame(seconds);
    places.Begin(static_cast<float>(seconds));
    for (const auto& unit : battle.field.GetUnitList()) {
      places.See(*unit);
      shown[unit->UniqueID].See(places.Feet(*unit), seconds);
      real[unit->UniqueID].See(unit->RootPosition, seconds);
    }
  }
  const auto sum = [](const auto& _gaits, int Gait::*_what) {
    int result = 0;
    for (const auto& [id, gait] : _gaits) result += gait.*_what;
    return result;
  };
  EXPECT_GT(sum(shown, &Gait::steps), 3000);
  EXPECT_LT(sum(shown, &Gait::stumbles) * 100, sum(real, &Gait::stumbles));
  EXPECT_EQ(sum(shown, &Gait::jumps), 0) << "faster than anybody runs";
}

TEST_F(ShownPlacesTest, HeroesOnOneSpotAreSeenFaceToFace) {
  BattleManager& battle = BattleManager::Instance();
  battle.SetBattleForPVP(BasicPlayer(TeamForce::Force1), BasicPlayer(TeamForce::Force2), false);
  battle.spawn.SpawnInit(ContentsType::PlayerVsPlayer, 0);
  RunFrames(20);
  const auto own = battle.field.PlayerUnit(), opponent = battle.field.GetPlayerUnitWithTeam(TeamForce::Force2);
  ASSERT_TRUE(own && opponent);
  ShownPlaces places;
  const auto see = [&](DirectionType _own, DirectionType _opponent) {
    own->SetDirection(_own);
    opponent->SetDirection(_opponent);
    for (int frame = 0; frame < 60; frame++) {
      places.Begin(1 / 60.f);
      places.See(*own);
      places.See(*opponent);
    }
    return places.Feet(*opponent).x - places.Feet(*own).x;
  };
  EXPECT_EQ(see(DirectionType::RIGHT, DirectionType::LEFT), opponent->RootPosition.x - own->RootPosition.x) << "there is room enough";
  own->SetPosition({0.01f, 0});
  opponent->SetPosition({0, 0});
  EXPECT_GT(see(DirectionType::RIGHT, DirectionType::LEFT), 1);
  EXPECT_GT(see(DirectionType::LEFT, DirectionType::LEFT), 1) << "one of them turns for a moment";
  EXPECT_LT(see(DirectionType::LEFT, DirectionType::RIGHT), -1);
}
}
