#include "ui/battle/damage_numbers.hpp"

#include "base/any_random.hpp"
#include "core/restart.hpp"
#include "engine/scene/probe.hpp"

namespace {
class DamageNumbersTest : public SceneTest {
 protected:
  ~DamageNumbersTest() override { ReleaseManagers(); }
};

bool Overlap(const Rect& _a, const Rect& _b) {
  constexpr float rim = 0.02f;
  return _a.x + rim < _b.x + _b.w && _b.x + rim < _a.x + _a.w && _a.y + rim < _b.y + _b.h && _b.y + rim < _a.y + _a.h;
}

// A scuffle of five around the hero, each hit several times a second, by small and by huge blows.
TEST_F(DamageNumbersTest, NoneLiesOnAnotherOrOnTheHerosFace) {
  DamageNumbers numbers;
  const Rect face{1.3f, 0.7f, 1, 1};
  numbers.KeepClear(face);
  AnyRandom& random = AnyRandom::Shared();
  size_t most = 0;
  for (int frame = 0; frame < 600; frame++) {
    numbers.Update(1 / 60.f);
    if (frame % 4 == 0) {
      const BigInteger amount = random.Range(0, 2) == 0 ? BigInteger(12) : BigInteger(118'400'000'000);
      const auto font = random.Range(0, 4) == 0 ? DamageMarkerFontType::Critical : DamageMarkerFontType::Damage;
      numbers.Add(amount, font, {static_cast<float>(random.Range(0, 5)) * 0.9f, random.Range(0.f, 1.f)});
    }
    const std::vector<Rect> places = numbers.Places();
    most = std::max(most, places.size());
    for (const Rect& place : places) ASSERT_FALSE(Overlap(place, face)) << "frame " << frame;
    for (size_t i = 0; i < places.size(); i++)
      for (size_t j = 0; j < i; j++) ASSERT_FALSE(Overlap(places[i], places[j])) << "frame " << frame;
  }
  EXPECT_GE(most, 5u);
}
}
