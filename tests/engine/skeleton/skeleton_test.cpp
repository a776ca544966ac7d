#include "engine/skeleton/skeleton.hpp"

#include "balance/archive.hpp"
#include "balance/index/table_manager.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"
#include "core/restart.hpp"
#include "engine/scene/world.hpp"
#include "engine/skeleton/player_skeleton.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

#include <gtest/gtest.h>

#include <cstring>

namespace {
const char* const Figure = R"({
  "name": "puppet", "unit": 10,
  "bones": [["root"], ["arm", "root", 0, 20], ["hand", "arm", 10, 0, 0, 2]],
  "slots": [["arm", "arm", "arm"], ["hand", "hand", "open"], ["lamp", "hand", null]],
  "skins": {
    "default": {"arm": {"arm": ["puppet/arm"]}, "hand": {"open": ["puppet/open"], "shut": ["puppet/shut", 1, 2, 90, 3]}},
    "gloves": {"hand": {"open": ["puppet/glove"]}} },
  "animations": {
    "wave": {"length": 2,
      "turn": {"arm": [[0, 0], [1, 90], [2, 0]]},
      "show": {"hand": [[0, "open"], [1, "shut"]]},
      "tint": {"arm": [[0, "ffffffff"], [2, "00ffff00"]]},
      "order": [[0, null], [1, ["arm"]]],
      "events": [[0, "begin"], [1.5, "clap"]]},
    "bow": {"length": 1, "move": {"arm": [[0, 0, 0, "in"], [1, 0, -10]]}, "events": [[1, "low"]]} } })";

class SkeletonTest : public Object, public testing::Test {
 public:
  SkeletonTest() {
    figure.SetData(SkeletonData::Read(Figure));
    figure.animation.CompleteEvent.Add(this, &SkeletonTest::End);
    figure.animation.NamedEvent.Add(this, &SkeletonTest::Happen);
  }
  void End() {
    story += figure.animation.Name() + " ends. ";
    if (then) then();
  }
  void Happen(const std::string& _name) { story += _name + ". "; }
  std::string Take() { return std::exchange(story, ""); }
  std::string Sprites() {
    std::vector<Skeleton::Part> parts;
    figure.GetParts(parts);
    std::string all;
    for (const Skeleton::Part& part : parts) all += *part.sprite + " ";
    return all;
  }

  Skeleton figure;
  std::string story;
  std::function<void()> then;
};

TEST_F(SkeletonTest, BonesFollowTheMovement) {
  const int hand = figure.FindBone("hand");
  const auto expect = [&](float _x, float _y) {
    EXPECT_NEAR(figure.BonePosition(hand).x, _x, 1e-5);
    EXPECT_NEAR(figure.BonePosition(hand).y, _y, 1e-5);
  };
  expect(1, 2);
  figure.animation.Play("wave", true);
  figure.Update(1);
  expect(0, 3);
  figure.Update(1.5f);
  expect(std::sqrt(0.5f), 2 + std::sqrt(0.5f));
  figure.TurnBone(figure.FindBone("arm"), -45);
  expect(1, 2);
  figure.SetMirrored(true);
  expect(-1, 2);
  figure.TurnBone(figure.FindBone("arm"), 0);
  figure.animation.Play("bow", false);
  figure.Update(0.5f);
  expect(-1, 1.75f);
  figure.Update(9);
  expect(-1, 1);
  EXPECT_EQ(figure.BonePosition(-1), Vector2());
}

TEST_F(SkeletonTest, ShowsWhatItWears) {
  EXPECT_EQ(Sprites(), "puppet/arm puppet/open ");
  figure.SetSkin("gloves");
  EXPECT_EQ(Sprites(), "puppet/arm puppet/glove ");
  figure.animation.Play("wave", false);
  figure.Update(1);
  EXPECT_EQ(Sprites(), "puppet/shut puppet/arm ") << "the gloves have no shut hand";
  std::vector<Skeleton::Part> parts;
  figure.GetParts(parts);
  EXPECT_EQ(parts[1].tint, (Color{128, 255, 255, 128}));
  EXPECT_NEAR(parts[0].place.x, -2, 1e-4) << "turned by the arm, twice as wide by the hand";
  figure.SetSkin("unknown");
  figure.animation.Clear();
  EXPECT_EQ(Sprites(), "puppet/arm puppet/open ");
}

TEST_F(SkeletonTest, TellsMomentsAndEnds) {
  AnimationState& animation = figure.animation;
  animation.Play("wave", true);
  figure.Update(0.1f);
  EXPECT_EQ(Take(), "begin. ");
  figure.Update(1.8f);
  EXPECT_EQ(Take(), "clap. ");
  figure.Update(0.2f);
  EXPECT_EQ(Take(), "wave ends. begin. ");
  animation.PlayNext("bow", false);
  figure.Update(2.5f);
  EXPECT_EQ(Take(), "clap. wave ends. ");
  EXPECT_EQ(animation.Name(), "bow");
  EXPECT_NEAR(animation.Time(), 0.6f, 1e-5);
  figure.Update(3);
  figure.Update(3);
  EXPECT_EQ(Take(), "low. bow ends. ") << "once";
  EXPECT_TRUE(animation.HasEnded());
  animation.timeScale = 2;
  animation.Play("bow", false);
  figure.Update(0.5f);
  EXPECT_EQ(Take(), "low. bow ends. ");
}

TEST_F(SkeletonTest, HandlersMayChangeEverything) {
  AnimationState& animation = figure.animation;
  then = [&] { animation.Play("wave", false); };
  animation.Play("bow", false);
  figure.Update(5);
  EXPECT_EQ(Take(), "low. bow ends. ");
  EXPECT_EQ(animation.Name(), "wave");
  EXPECT_EQ(animation.Time(), 0);
  then = [&] { animation.CompleteEvent.Remove(this, &SkeletonTest::End); };
  figure.Update(5);
  animation.Play("wave", false);
  figure.Update(5);
  EXPECT_EQ(Take(), "begin. clap. wave ends. begin. clap. ");
}

TEST_F(SkeletonTest, NobodyWaitsForAMissingMovement) {
  figure.animation.Play("fly", true);
  figure.Update(0.01f);
  EXPECT_EQ(Take(), "fly ends. ");
  EXPECT_EQ(Sprites(), "puppet/arm puppet/open ");
  Skeleton empty;
  empty.animation.Play("fly", false);
  empty.Update(1);
  EXPECT_TRUE(empty.animation.HasEnded());
}

TEST(SkeletonData, FaultsAreNamedByTheirPlace) {
  const struct {
    const char *from, *to, *fault;
  } cases[] = {
      {"{", "", "no JSON at byte"},
      {"\"unit\": 10", "\"unit\": \"x\"", "a number was expected"},
      {"\"unit\": 10", "\"unit\": 0", "unit must be above 0"},
      {"[\"arm\", \"root\", 0, 20]", "[\"arm\", \"hand\"]", "nothing is called hand"},
      {"\"turn\": {\"arm\": [[0, 0], [1, 90]", "\"turn\": {\"arm\": [[3, 0], [1, 90]",
       "animations wave: turn arm: keys are not in the order of time"},
      {"[0, 0, 0, \"in\"]", "[0, 0]", "animations bow: move arm: a list of 2 is too short"},
      {"\"in\"", "\"inn\"", "no easing inn"},
      {"[1, [\"arm\"]]", "[1, [\"arm\", \"arm\"]]", "a slot is listed twice"},
      {"ffffffff", "red", "no color red"},
  };
  for (const auto& [from, to, fault] : cases) {
    std::string json = Figure;
    json.replace(json.find(from), std::strlen(from), to);
    try {
      SkeletonData::Read(json);
      ADD_FAILURE() << fault;
    } catch (const BadInput& error) {
      EXPECT_NE(std::string(error.what()).find(fault), std::string::npos) << error.what();
    }
  }
  EXPECT_THROW(SkeletonData::Read(std::string(100000, '[')), BadInput);
}

// What battles and screens rely on in every figure that ships.
TEST(SkeletonData, ShippedFigures) {
  for (const auto& file : std::filesystem::directory_iterator(Paths::Content() / "art/skeletons")) {
    const Skeleton::Data data = SkeletonData::Read(ReadFile(file.path()));
    EXPECT_EQ(data->name, file.path().stem());
    if (!data->FindMovement("die")) continue;
    for (const char* bone : {"fire_point", "head", "center", "body", "stun_effect"})
      EXPECT_GE(data->FindBone(bone), 0) << data->name << ": " << bone;
    const auto& events = data->FindMovement("die")->events;
    EXPECT_TRUE(!events.empty() && events[0].second == "dissolve") << data->name;
  }
}

TEST(SkeletonData, ShippedLoopsCloseWithoutAJump) {
  for (const auto& file : std::filesystem::directory_iterator(Paths::Content() / "art/skeletons")) {
    Skeleton figure;
    figure.SetData(SkeletonData::Read(ReadFile(file.path())));
    for (const Movement& movement : figure.GetData()->movements) {
      if (!movement.name.starts_with("idle") && !movement.name.starts_with("run")) continue;
      std::vector<Skeleton::Part> first, last;
      figure.animation.Play(movement.name, true);
      figure.GetParts(first);
      figure.animation.SetTime(movement.length);
      figure.GetParts(last);
      ASSERT_EQ(first.size(), last.size()) << file.path() << movement.name;
      for (size_t i = 0; i < first.size(); i++) {
        EXPECT_EQ(*first[i].sprite, *last[i].sprite) << file.path() << movement.name;
        EXPECT_NEAR(first[i].place.x, last[i].place.x, 0.5) << file.path() << movement.name << *first[i].sprite;
        EXPECT_NEAR(first[i].place.y, last[i].place.y, 0.5) << file.path() << movement.name << *first[i].sprite;
      }
    }
  }
}

TEST(PlayerSkeleton, AnyWeaponGoesWithAnyClothes) {
  const World world;
  TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance"));
  Skeleton hero;
  const auto weapon = [&](const char* _slot) {
    const int slot = hero.FindBone("root") < 0 ? -1 : hero.GetData()->FindSlot(_slot);
    return hero.GetSkin().Find(static_cast<size_t>(slot), _slot)->sprite;
  };
  ASSERT_TRUE(Utils::SetPlayerSkeleton(hero, 10002, 5));
  EXPECT_EQ(hero.GetData()->name, "pc_skin02");
  EXPECT_EQ(weapon("weapon_open"), "CommonWeapon/open-02");
  EXPECT_EQ(weapon("weapon_close"), "CommonWeapon/close-02");
  hero.animation.Play("run_1", true);
  Utils::SetPlayerSkeleton(hero, 0, 0);
  EXPECT_EQ(hero.GetData()->name, "pc_skin01");
  EXPECT_EQ(weapon("weapon_open"), "CommonWeapon/open-01");
  EXPECT_EQ(hero.animation.Name(), "run_1");
  EXPECT_TRUE(Utils::SetPlayerSkeleton_WeaponOpen(hero, 9));  // of the third grade
  EXPECT_EQ(weapon("weapon_open"), "CommonWeapon/open-03");
  EXPECT_EQ(weapon("weapon_close"), "CommonWeapon/close-01");
  EXPECT_EQ(Utils::SetPlayerSkeleton_WeaponAll(hero, 0), nullptr);
  EXPECT_EQ(weapon("weapon_open"), "CommonWeapon/open-03");
  EXPECT_EQ(Utils::SetPlayerSkeleton(hero, "weapon/none", ""), nullptr);
  EXPECT_EQ(hero.GetData()->name, "pc_skin01");
  ReleaseManagers();
}
}
