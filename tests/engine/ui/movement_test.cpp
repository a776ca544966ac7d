#include "engine/scene/probe.hpp"
#include "engine/ui/arrival.hpp"
#include "engine/ui/element.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "engine/ui/value_tween.hpp"

namespace {
class MovementTest : public Object, public SceneTest {
 public:
  void End() { ends++; }
  int ends = 0;
};

TEST_F(MovementTest, TweenLeadsAValueToItsEnd) {
  Probe& host = Root().AddChild("host").Add<Probe>();
  ValueTween tween;
  std::vector<float> shown;
  const auto play = [&](Easing _easing) {
    shown.clear();
    tween.Play(
        host, 0.1f, [&](float _share) { shown.push_back(_share); }, Action<>(this, &MovementTest::End), _easing);
  };
  play(Easing::Straight);
  RunFrames(3);
  EXPECT_EQ(shown.size(), 4u);
  EXPECT_NEAR(shown.back(), 0.5f, 0.01f);
  EXPECT_EQ(ends, 0);
  RunFrames(5);
  EXPECT_EQ(shown.back(), 1);
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(tween.IsPlaying());

  play(Easing::Out);
  RunFrames(1);
  EXPECT_GT(shown.back(), 0.25f) << "fast at first";
  tween.Complete();
  tween.Complete();
  EXPECT_EQ(shown.back(), 1);
  EXPECT_EQ(ends, 2);

  play(Easing::Out);
  host.GetNode().SetActive(false);
  RunFrames(20);
  EXPECT_EQ(ends, 2) << "hidden: nobody looks";
}

TEST_F(MovementTest, ScreensComeByTheClockHoweverLongTheirFirstPictureTakes) {
  Node& screen = Root().AddChild("screen");
  Element& element = screen.Add<Element>();
  screen.Add<Arrival>().Play(ArrivalKind::rewards);
  for (const double seconds : {0.5, 1.0}) world->RunFrame(seconds);  // built, and drawn for the first time
  EXPECT_TRUE(element.arrival) << "nobody has seen it come";
  for (int frame = 0; frame < 7; frame++) world->RunFrame(1 / 8.0);
  EXPECT_FALSE(element.arrival) << "it comes later on slow computers";
}

TEST_F(MovementTest, EffectsTellTheirEndAndLoopsDoNot) {
  UIParticleController& effect = Root().AddChild("effect").Add<UIParticleController>();
  effect.SetStopEvent(Action<>(this, &MovementTest::End));
  effect.SetEffect("upgrade");
  RunFrames(300);
  EXPECT_EQ(ends, 0) << "waits for its call";
  effect.PlayParticle();
  RunFrames(300);
  EXPECT_EQ(ends, 1);
  effect.PlayParticle();
  effect.StopParticle();
  effect.SetEffect("boost");
  RunFrames(300);
  EXPECT_EQ(ends, 1);
  effect.SetEffect("");
  effect.PlayParticle();
  RunFrames(2);
  EXPECT_EQ(ends, 2) << "nobody waits for an effect that does not exist";
}

TEST_F(MovementTest, FiguresOfScreensPlayAndWait) {
  SkeletonGraphic& graphic = Root().AddChild("figure").Add<SkeletonGraphic>();
  graphic.SetData("summon_slot", "UR_1", false);
  AnimationState& animation = graphic.GetSkeleton().animation;
  animation.CompleteEvent.Add(this, &MovementTest::End);
  animation.PlayNext("UR_2", true);
  graphic.GetNode().SetActive(false);
  RunFrames(300);
  EXPECT_EQ(animation.Name(), "UR_1");
  graphic.GetNode().SetActive(true);
  for (int i = 0; i < 600 && ends == 0; i++) RunFrames(1);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(animation.Name(), "UR_2");
}
}
