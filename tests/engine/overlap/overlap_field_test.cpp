#include "engine/overlap/overlap_field.hpp"

#include <gtest/gtest.h>

#include <random>

using Owners = std::vector<OverlapField::Owner>;

TEST(Overlap, ShapesMeet) {
  const std::vector<Vector2> cone = {{-3, 4}, {0, 0}, {3, 4}, {0, 5}};  // opens upwards
  const std::vector<Vector2> ellipse = {{0, 2},  {2.83f, 1.41f},   {4, 0},  {2.83f, -1.41f},
                                        {0, -2}, {-2.83f, -1.41f}, {-4, 0}, {-2.83f, 1.41f}};
  const Shape circle = Shape::Circle(1), box = Shape::Box({4, 2}), wedge = Shape::Polygon(cone), oval = Shape::Polygon(ellipse);
  const struct {
    const char* what;
    Shape target;
    Vector2 at;
    float angle;
    Shape asked;
    Vector2 from;
    float turned;
    bool isMet;
  } cases[] = {
      {"circles touch", circle, {2, 0}, 0, circle, {0, 0}, 0, true},
      {"circles apart", circle, {2.01f, 0}, 0, circle, {0, 0}, 0, false},
      {"point on the rim", circle, {1, 0}, 0, Shape::Point(), {0, 0}, 0, true},
      {"point in a box", box, {0, 0}, 0, Shape::Point(), {1.9f, 0.9f}, 0, true},
      {"point beside a turned box", box, {0, 0}, 90, Shape::Point(), {1.9f, 0.9f}, 0, false},
      {"circle at a side", box, {0, 0}, 0, circle, {0, 1.9f}, 0, true},
      {"circle at a corner, inside the bounds only", box, {0, 0}, 0, circle, {2.8f, 1.8f}, 0, false},
      {"circle around a box", Shape::Box({0.2f, 0.2f}), {0, 0}, 0, Shape::Circle(5), {1, 1}, 0, true},
      {"box around a circle", Shape::Circle(0.1f), {0.5f, 0}, 0, box, {0, 0}, 0, true},
      {"boxes as a cross, no corner inside the other", box, {0, 0}, 0, box, {0, 0}, 90, true},
      {"boxes touch", box, {4, 0}, 0, box, {0, 0}, 0, true},
      {"boxes apart", box, {4.01f, 0}, 0, box, {0, 0}, 0, false},
      {"turned corner reaches farther", box, {0, 2.1f}, 0, Shape::Box({2, 2}), {0, 0}, 45, true},
      {"cone ahead", circle, {0, 5.9f}, 0, wedge, {0, 0}, 0, true},
      {"cone does not look back", circle, {0, -1.1f}, 0, wedge, {0, 0}, 0, false},
      {"cone turned to the left", circle, {-5.9f, 0}, 0, wedge, {0, 0}, 90, true},
      {"ellipse is flat", circle, {0, 3.1f}, 0, oval, {0, 0}, 0, false},
      {"ellipse is wide", circle, {4.9f, 0}, 0, oval, {0, 0}, 0, true},
      {"cone within an ellipse", oval, {0, 0}, 0, Shape::Polygon(std::span(cone)), {0, -1}, 180, true},
  };
  for (const auto& c : cases) {
    OverlapField field;
    field.Add(7, 6, c.target, c.at, c.angle);
    EXPECT_EQ(field.Find(c.asked, c.from, c.turned, 64) == Owners{7}, c.isMet) << c.what;
    field.Clear();
    field.Add(7, 6, c.asked, c.from, c.turned);
    EXPECT_EQ(field.Find(c.target, c.at, c.angle, 64) == Owners{7}, c.isMet) << c.what << ", the other way round";
  }
}

TEST(Overlap, OnlyLayersOfTheMask) {
  OverlapField field;
  for (uint32_t owner = 6; owner <= 9; owner++) field.Add(owner, int(owner), Shape::Circle(1), {0, 0});
  EXPECT_EQ(field.Find(Shape::Point(), {0, 0}, 0, 64 | 256), (Owners{6, 8}));
  EXPECT_TRUE(field.Find(Shape::Point(), {0, 0}, 0, 1).empty());
}

// Every build must find the same in the same places: this sum is that of all of them.
TEST(Overlap, SameAnswersInEveryBuild) {
  std::mt19937 random(5);
  const auto number = [&](float _from, float _to) { return _from + (_to - _from) * float(random() >> 8) / 16777216.f; };
  const std::vector<Vector2> cone = {{-3, 4}, {0, 0}, {3, 4}, {0, 5}};
  uint32_t hash = 1;
  size_t count = 0;
  for (int round = 0; round < 200; round++) {
    OverlapField field;
    const auto shape = [&] {
      const float size = number(0.1f, 4);
      switch (random() % 3) {
        case 0: return Shape::Circle(size);
        case 1: return Shape::Box({size, number(0.1f, 4)});
        default: return Shape::Polygon(cone);
      }
    };
    for (uint32_t owner = 1; owner <= 40; owner++) {
      const Shape its = shape();
      const Vector2 place = {number(-9, 9), number(-9, 9)};
      field.Add(owner, 6, its, place, number(0, 360));
    }
    const Shape asked = shape();
    for (const uint32_t owner : field.Find(asked, {number(-9, 9), 0}, 33, 64)) hash = hash * 31 + owner, count++;
  }
  EXPECT_EQ(count, 989u);
  EXPECT_EQ(hash, 4177441607u);
}
