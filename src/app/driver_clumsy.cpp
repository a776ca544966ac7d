#include "app/driver.hpp"
#include "base/any_random.hpp"
#include "core/screens.hpp"
#include "engine/input/input.hpp"

// Somebody who presses, pulls and goes back without any plan. Whatever he does, the game must have no error in its log.
namespace {
// Where a press would end the game, he steps back.
bool IsAtTheDoor() {
  constexpr const char* doors[] = {"FastExitPopup", "LogoutPopup", "MsgBoxPopup"};
  return std::ranges::any_of(doors, [](const char* _screen) { return Screens::Get().IsOpen(_screen); });
}

Routine Clumsy(Driver&, Words _words) {  // clumsy 500 3: so many things, other ones for each number
  const auto count = static_cast<int>(_words.TakeNumber("things to do"));
  AnyRandom random(static_cast<uint32_t>(_words.TakeNumber("a number")));
  const auto place = [&] { return Vector2{static_cast<float>(random.Range(0, 1279)), static_cast<float>(random.Range(0, 719))}; };
  Input& input = Input::Get();
  for (int i = 0; i < count; i++) {
    const int32_t what = random.Range(0, 9);
    if (what == 0 || IsAtTheDoor()) {
      input.Strike({.key = Key::Escape});
    } else {
      const Vector2 from = place();
      const Vector2 other = place();
      input.Press(0, from);
      if (what == 2) input.Press(1, other);  // with both thumbs
      for (int32_t frames = random.Range(0, 8); frames >= 0; frames--) {
        co_await NextFrame();
        if (what == 1) input.Move(0, place());
      }
      input.Release(0, what == 1 ? place() : from);
      if (what == 2) input.Release(1, other);
    }
    for (int32_t frames = random.Range(1, 20); frames > 0; frames--) co_await NextFrame();
  }
}
DRIVER_LINE("clumsy", Clumsy);
}
