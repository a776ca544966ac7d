#include "engine/input/input.hpp"
#include "script/newcomer/newcomer.hpp"
#include "script/target.hpp"

// newcomer 600 7 12: plays ten minutes as a new player would, who must finish twelve quests of the guide in that time. Another
// second number, another player.
namespace {
constexpr float Thought = 0.8f;  // seconds between two presses
constexpr float Hold = 4;

Routine PlayNewcomer(Driver& _driver, Words _words) {
  Ref<Newcomer> newcomer = _driver.GetNode().Get<Newcomer>();
  if (!newcomer) newcomer = &_driver.GetNode().Add<Newcomer>();
  newcomer->Begin();
  const double end = _driver.GetWorld().Time().realSeconds + _words.TakeNumber("seconds");
  if (!_words.IsEmpty()) newcomer->SetSeed(static_cast<uint32_t>(_words.TakeNumber("seed")));
  const int least = _words.IsEmpty() ? 0 : static_cast<int>(_words.TakeNumber("quests")), before = newcomer->QuestsDone();
  while (_driver.GetWorld().Time().realSeconds < end) {
    const Newcomer::Choice choice = newcomer->Choose();
    if (!choice.name.empty()) newcomer->Write(choice.name);
    if (const std::string diary = newcomer->TakeDiary(); !diary.empty()) _driver.Print(diary);
    if (choice.leaves) Input::Get().Strike({.key = Key::Escape});
    if (choice.target) {
      Routine press = PressElement(choice.target, choice.name, choice.holds ? Hold : 0);
      try {
        co_await press;
      } catch (const ScriptFailure& failure) {
        newcomer->Write(std::string("!! ") + failure.what());
        _driver.TakePicture("covered");
      }
    }
    co_await Seconds(Thought);
  }
  const int done = newcomer->QuestsDone() - before;
  if (done < least) throw ScriptFailure("only " + std::to_string(done) + " quests of the guide were done");
}
DRIVER_LINE("newcomer", PlayNewcomer);
}
