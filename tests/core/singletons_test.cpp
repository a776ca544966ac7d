#include "core/restart.hpp"
#include "core/singleton_component.hpp"
#include "core/singleton_data.hpp"
#include "core/time_manager.hpp"
#include "engine/scene/probe.hpp"

namespace {
void Note(const std::string& _what) { Probe::Note(_what); }

template <char name>
class Manager : public SingletonComponent<Manager<name>> {
 public:
  static inline int alive = 0;
  Manager() { alive++; }
  ~Manager() override { alive--; }
  bool isWilling = true;

 private:
  void AwakeInstance() override { Note(std::string{name} + ".awake"); }
  bool InitInstance() override {
    Note(std::string{name} + ".init");
    return isWilling;
  }
  void OnDisabled() override { Note(std::string{name} + ".off"); }
  void ReleaseInstance() override { Note(std::string{name} + ".release"); }
  FIELDS(Manager, SingletonComponent<Manager<name>>);
};

template <char name>
class Data : public SingletonData<Data<name>> {
 public:
  int value = 0;

 private:
  bool InitInstance() override {
    Note(std::string{name} + ".init");
    return true;
  }
  void ReleaseInstance() override { Note(std::string{name} + ".release"); }
};

class Singletons : public SceneTest {
 protected:
  ~Singletons() override { ReleaseManagers(); }
};

TEST_F(Singletons, ComeWithTheirFirstUseAndGoInTheirOrder) {
  Manager<'a'>::Instance();
  Data<'x'>::Instance().value = 5;
  Manager<'b'>::Instance();
  Data<'y'>::Instance();
  EXPECT_EQ(&Manager<'a'>::Instance(), &Manager<'a'>::Instance());
  EXPECT_EQ(Probe::TakeTrace(), "a.awake x.init b.awake y.init");
  ReleaseManagers();
  EXPECT_EQ(Probe::TakeTrace(), "x.release y.release b.off a.off b.release a.release");
  EXPECT_EQ(Data<'x'>::Instance().value, 0);
  Manager<'a'>::Instance();
  EXPECT_EQ(Probe::TakeTrace(), "x.init a.awake");
}

TEST_F(Singletons, InitializeOnce) {
  Manager<'a'>& manager = Manager<'a'>::Instance();
  manager.isWilling = false;
  EXPECT_FALSE(manager.Initialize());
  EXPECT_TRUE(manager.Initialize());
  EXPECT_EQ(Probe::TakeTrace(), "a.awake a.init");
}

TEST_F(Singletons, MayBePlacedInAScene) {
  Manager<'a'>& placed = Root().AddChild("placed").Add<Manager<'a'>>();
  EXPECT_EQ(&Manager<'a'>::Instance(), &placed);
  Root().AddChild("second").Add<Manager<'a'>>();
  EXPECT_EQ(&Manager<'a'>::Instance(), &placed);
  EXPECT_EQ(placed.GetNode().Parent()->Name(), "Singletons");
  EXPECT_EQ(Probe::TakeTrace(), "a.awake");
}

class Greedy : public SingletonComponent<Greedy> {
  void ReleaseInstance() override { Manager<'a'>::Instance(); }
  FIELDS(Greedy, SingletonComponent<Greedy>);
};

TEST_F(Singletons, AskForNoneWhileTheyAreReleased) {
  Greedy::Instance();
  ReleaseManagers();
  EXPECT_NE(TakeErrors().find("already destroyed on application quit."), std::string::npos);
  EXPECT_FALSE(Manager<'a'>::Exists());
}

TEST_F(Singletons, LeaveNothingBehindAfterAThousandRestarts) {
  for (int i = 0; i < 1000; i++) {
    Manager<'a'>::Instance();
    Manager<'b'>::Instance().Initialize();
    Data<'x'>::Instance();
    TimeManager::Instance().AddTimer(TimeUpdateType::None, "restart", 0.01f, [] { ReleaseManagers(); });
    RunFrames(2);
    ASSERT_EQ(Manager<'a'>::alive + Manager<'b'>::alive, 0);
    ASSERT_EQ(SingletonComponent<>::Count() + SingletonData<>::Count(), 0u);
    ASSERT_TRUE(Root().Children().empty());
  }
  Probe::TakeTrace();
}
}
