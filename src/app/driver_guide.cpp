#include "app/driver_target.hpp"
#include "ui/progress/guide_pointer.hpp"

// guide 3: presses what the guide's finger shows, three times.
namespace {
constexpr double LongestWait = 30;  // seconds of game time until there is a finger

Routine Guide(Driver& _driver, Words _words) {
  for (double left = _words.IsEmpty() ? 1 : _words.TakeNumber("how often"); left >= 1; left--) {
    const double start = _driver.GetWorld().Time().realSeconds;
    while (!GuidePointer::Instance().Target()) {
      if (_driver.GetWorld().Time().realSeconds - start > LongestWait) throw ScriptFailure("the guide shows nothing to press");
      co_await NextFrame();
    }
    const Ref<QuestGuidePointerEvent> target = GuidePointer::Instance().Target();
    Routine press = PressElement(target->GetNode().Get<Element>(), ToText(target->EmphasisType()));
    co_await press;
  }
}
DRIVER_LINE("guide", Guide);
}
