#include "engine/particles/effect_player.hpp"

#include "base/file.hpp"
#include "base/paths.hpp"
#include "engine/particles/effects.hpp"

#include <gtest/gtest.h>

namespace {
const char* const File = R"({ "colors": {"none": ["#102030", "#FFFFFF"], "fire": ["#FF6B3D", "#FFD9A0"]},
  "shakes": [{"name": "small", "time": 0.15, "reach": [0.05, 0.08], "swings": 26}],
  "effects": {
    "burst": {"at": "root", "parts": [
      {"sprite": "glow", "blend": "add", "life": 0.2, "size": [1.6, 2.2], "tint": "main", "alpha": [0.8, 0]},
      {"sprite": "drop", "count": 6, "start": 0.05, "life": [0.25, 0.4], "speed": [3, 6], "drag": 2, "gravity": 9, "aim": true,
       "size": [0.2, 0.3, 0], "tint": ["light", "main"], "flat": 0.5},
      {"sprite": "puff", "count": 6, "start": 0.05, "life": 0.5, "same": true, "area": [2, 1], "edge": true, "out": true, "speed": -1,
       "size": [[1, 2], [3, 4]], "scale": [0.5, 1], "quality": "high"}]},
    "burst_fire": {"like": "burst", "color": "fire", "length": 0.3},
    "aura": {"loop": true, "follow": true, "box": [4, 2], "parts": [
      {"sprite": "moth", "count": 3, "every": 1.5, "life": 4, "orbit": [2, 1, 3], "layer": "around", "beat": [0.3, 0.2], "size": 0.2},
      {"sprite": "leaf", "every": 0.1, "life": [0.5, 1], "area": "all", "sway": [0.2, 1], "spin": [-90, 90], "turn": 30, "free": true},
      {"sprite": "mist", "every": 5, "life": 5, "size": "all", "quality": "middle"},
      {"sprite": "spark", "count": 40, "every": 1, "life": 2, "quality": "high"}]}}})";

// The numbers come from content/art/effects/player.mjs, with which people look at what they write.
TEST(Effects, ShowWhatTheirAuthorsSaw) {
  Effects effects;
  effects.Read(File);
  const struct {
    const char* effect;
    double age;
    EffectQuality quality;
    float speed;
    size_t count;
    double x, y, angle, size, red;
    int behind;
  } cases[] = {
      {"burst", 0.1, EffectQuality::High, 0, 13, 0.07, -0.13, 37.19, 21.27, 2836.7, 0},
      {"burst", 0.3, EffectQuality::Middle, 0, 6, -0.16, -1.92, -557.34, 0.72, 381.5, 0},
      {"burst_fire", 0.28, EffectQuality::High, 0, 12, -0.06, -1.65, -561.74, 26.54, 3060, 0},
      {"burst_fire", 0.31, EffectQuality::High, 0, 0, 0, 0, 0, 0, 0, 0},
      {"aura", 0.43, EffectQuality::Low, 2, 8, -4.19, 1.17, 205.91, 5.39, 2040, 2},
      {"aura", 1000.33, EffectQuality::Middle, 2, 15, -3.16, -0.82, 226.34, 14.88, 3825, 3},
      {"aura", 3.23, EffectQuality::High, 0, 60, 3.47, -3.01, 298.31, 57.36, 15300, 5},
  };
  for (const auto& c : cases) {
    std::vector<Particle> particles;
    const auto was = [&](double _age) { return Vector2{static_cast<float>(_age * c.speed), 0}; };
    GetParticles(*effects.Find(c.effect), c.age, {5, c.quality, {}, was}, particles);
    double x = 0, y = 0, angle = 0, size = 0, red = 0;
    int behind = 0;
    for (const Particle& p : particles) {
      x += p.place.x, y += p.place.y, angle += p.angle, behind += p.layer == EffectPart::Back;
      size += p.width * p.squeeze + std::max(0.f, p.height);
      red += p.color.r * (p.color.a / 255.0);
    }
    SCOPED_TRACE(std::string(c.effect) + " after " + std::to_string(c.age));
    EXPECT_EQ(particles.size(), c.count);
    EXPECT_NEAR(x, c.x, 0.02);
    EXPECT_NEAR(y, c.y, 0.02);
    EXPECT_NEAR(angle, c.angle, 0.1);
    EXPECT_NEAR(size, c.size, 0.02);
    EXPECT_NEAR(red, c.red, static_cast<double>(particles.size()));
    EXPECT_EQ(behind, c.behind);
  }
  EXPECT_FLOAT_EQ(effects.Find("burst")->length, 0.55f);
  EXPECT_EQ(effects.Find("burst_fire")->at, Effect::Root);
}

TEST(Effects, AFaultCostsOneEffect) {
  std::vector<std::string> log;
  const LogTarget before = SetErrorLog([&](const std::string& _line) { log.push_back(_line); });
  Effects effects;
  effects.Read(R"({"colors": {"none": ["#102030", "#FFFFFF"]}, "shakes": [], "effects": {
    "good": {"parts": [{"sprite": "glow"}]}, "loop": {"like": "loop"}, "typo": {"parts": [{"sprite": "glow", "lfe": 1}]},
    "bare": {"parts": [{"life": 1}]}, "dull": {"parts": [{"sprite": "glow", "tint": "redd"}]}, "lost": {"like": "none"}}})");
  SetErrorLog(before);
  EXPECT_EQ(effects.GetAll().size(), 1u);
  EXPECT_EQ(log,
            (std::vector<std::string>{"effect loop: takes from itself", "effect typo: unknown name lfe",
                                      "effect bare: a part without sprite", "effect dull: no color redd", "effect lost: none is missing"}));
  EXPECT_THROW(effects.Read("{}"), BadInput);
}

TEST(Effects, AllThatShipAreRead) {
  Effects effects;
  effects.Read(ReadFile(Paths::Content() / "art/effects.json"));
  EXPECT_GT(effects.GetAll().size(), 100u);
}
}
