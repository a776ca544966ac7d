#include "balance/archive.hpp"
#include "balance/index/table_manager.hpp"
#include "base/paths.hpp"
#include "bench.hpp"
#include "core/restart.hpp"
#include "engine/draw/display.hpp"
#include "engine/scene/world.hpp"
#include "growth/player_growth.hpp"
#include "late_account.hpp"
#include "ui/framework/gui_manager.hpp"

#include <epoxy/gl.h>

namespace {
Display UnseenWindow() {
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  return Display("screens", 1280, 720);
}

// A late account in an unseen window: its lists are as long as they get.
class Sight {
 public:
  Sight() {
    TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance"));
    PlayerGrowth::Instance().state = LateAccount();
    PlayerGrowth::Instance().Refresh();
    GuiManager::Instance();
    m_display.SetShown();
    Screens::Get().Open("MainInterfacePopup", GuiLayer::Layer2);
    for (int frame = 0; frame < 5; frame++) RunFrame();
  }
  ~Sight() { ReleaseManagers(); }

  void RunFrame() { m_world.RunFrame(1 / 60.0); }
  double Open(const std::string& _screen) {  // the longest frame until all of it has come into view, in ms
    double longest = 0;
    for (int frame = 0; frame < 20; frame++) {
      glFinish();  // the picture before is not its fault
      const auto start = std::chrono::steady_clock::now();
      if (frame == 0) Screens::Get().Open(_screen, GuiLayer::Layer3);
      RunFrame();
      longest = std::max(longest, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    return longest;
  }
  void Close(const std::string& _screen) {
    Screens::Get().Close(_screen);
    RunFrame();
  }
  int DrawCalls() {
    int& calls = m_display.GetPainter().batch.drawCalls;
    calls = 0;
    RunFrame();
    return calls;
  }

 private:
  World m_world;
  Display m_display = UnseenWindow();
};

const std::string Heavy[] = {"CharacterEquipmentPopup", "SkillMainPopup",   "CompanionPopup",           "CharacterStatusPopup", "ShopPopup",
                             "ProficiencyPopup",        "MainProfilePopup", "CompanionInfomationPopup", "PVPMainPopup"};

// The best of three times: others use this computer, too.
double HeaviestOf(const std::function<double(const std::string& _screen)>& _open) {
  double heaviest = 0;
  for (const std::string& screen : Heavy) heaviest = std::max(heaviest, std::min({_open(screen), _open(screen), _open(screen)}));
  return heaviest;
}

double OpenFirst() {  // each in a game that has just begun
  return HeaviestOf([](const std::string& _screen) { return InOwnProcess([&] { return Sight().Open(_screen); }); });
}
BENCH("screens: the heaviest one opens for the first time", "ms", 16, 10, OpenFirst);

double OpenAgain() {
  Sight sight;
  const auto open = [&](const std::string& _screen) {
    const double longest = sight.Open(_screen);
    sight.Close(_screen);
    return longest;
  };
  for (const std::string& screen : Heavy) open(screen);
  return HeaviestOf(open);
}
BENCH("screens: the heaviest one opens again", "ms", 3, 1, OpenAgain);

double DrawCalls() {
  Sight sight;
  int most = 0;
  for (const std::string& screen : Heavy) {
    sight.Open(screen);
    most = std::max(most, sight.DrawCalls());
    sight.Close(screen);
  }
  return most;
}
BENCH("screens: draw calls of the busiest one", "", 10, 2, DrawCalls);

double ThousandSprites() {
  Display display = UnseenWindow();
  const Sprite* sprite = Sprites::Get().Find("UIICON/ic_style_onehandmeele");
  return Microseconds(50,
                      [&] {
                        Painter& painter = display.BeginFrame({0, 0, 0, 255});
                        for (int i = 0; i < 1000; i++) painter.Draw(*sprite, {float(i % 40) * 32, float(i / 40) * 28, 32, 32}, {});
                        display.EndFrame();
                        glFinish();
                      }) /
         1000;
}
BENCH("frame: 1,000 sprites, software drawing", "ms", 16, 8, ThousandSprites);
}
