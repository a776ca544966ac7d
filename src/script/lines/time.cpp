#include "base/numbers.hpp"
#include "core/game_manager.hpp"
#include "core/game_scene_manager.hpp"
#include "script/driver.hpp"

// The lines that need nothing but time.
namespace {
constexpr double LongestRestart = 10;  // seconds of game time

Routine Play(Driver&, Words _words) { co_await Seconds(_words.TakeNumber("seconds")); }
DRIVER_LINE("play", Play);

Routine Restart(Driver& _driver, Words) {
  const double start = _driver.GetWorld().Time().realSeconds;
  const Ref<GameSceneManager> before = &GameSceneManager::Instance();
  GameManager::Restart(false);
  while (before || !GameSceneManager::IsScene(GameSceneManager::Logo)) {
    if (_driver.GetWorld().Time().realSeconds - start > LongestRestart) throw ScriptFailure("the game does not begin anew");
    co_await NextFrame();
  }
}
DRIVER_LINE("restart", Restart);

// How much of it went by, alike in each run.
Routine Print(Driver& _driver, Words _words) {
  const std::string what = _words.Take("what to print");
  if (what != "time") throw ScriptFailure("nothing to print called " + what);
  const FrameTime& time = _driver.GetWorld().Time();
  _driver.Print(FixedText(time.gameSeconds, 3) + " s, " + std::to_string(time.count[Wait::Frame]) + " frames, " +
                std::to_string(time.count[Wait::FixedStep]) + " steps");
  co_return;
}
DRIVER_LINE("print", Print);
}
