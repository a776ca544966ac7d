#include "battle/battle_manager.hpp"
#include "engine/input/input.hpp"
#include "engine/ui/extension_button.hpp"
#include "engine/ui/input_field.hpp"
#include "engine/ui/layouts.hpp"
#include "modes/singleton_game.hpp"
#include "net/network_manager.hpp"
#include "script/listener.hpp"
#include "script/target.hpp"
#include "ui/framework/gui_manager.hpp"

#include <set>

// The lines that hear the game; without the first one it plays in silence.
namespace {
constexpr double Music = -21, Apart = 1, HighestPeak = -1;  // LUFS and dB, as content/sound/guide.md says

Listener& TheListener(const Driver& _driver) {
  const Ref<Listener> listener = _driver.GetNode().Get<Listener>();
  if (!listener) throw ScriptFailure("nobody listens");
  return *listener;
}

Routine Listen(Driver& _driver, Words _words) {  // listen NAME: into a file beside the pictures, too
  Listener& listener = _driver.GetNode().Add<Listener>();
  if (!_words.IsEmpty() && !_driver.Shots().empty()) listener.WriteTo(_driver.Shots() / (_words.Take("a name") + ".wav"));
  co_return;
}
DRIVER_LINE("listen", Listen);

std::string Level(double _level) {
  char text[32];
  std::snprintf(text, sizeof text, "%.1f", _level);
  return text;
}

// How loud it was since the last such line. "loudness 3": the effects may be 3 dB above the music, and that must be as loud as the
// guide for sounds says.
Routine Loudness(Driver& _driver, Words _words) {
  const Listener::Loudness heard = TheListener(_driver).Measure();
  const std::string all = "music " + Level(heard.music) + ", effects " + Level(heard.effects) + " LUFS, peak " + Level(heard.peak) + " dB";
  _driver.Print(all);
  if (_words.IsEmpty()) co_return;
  const double mostEffects = heard.music + _words.TakeNumber("dB above the music");
  if (std::abs(heard.music - Music) > Apart || heard.effects > mostEffects || heard.peak > HighestPeak) throw ScriptFailure(all);
  for (const std::string& piece : TheListener(_driver).BegunAnew()) throw ScriptFailure(piece + " began anew while it played");
}
DRIVER_LINE("loudness", Loudness);

// What tells one control from the next: rows of a list are alike, until one of them is locked, chosen or empty.
std::string KindOf(const Touchable& _control, const Node& _screen) {
  const auto* button = dynamic_cast<const ExtensionButton*>(&_control);
  std::string kind = button ? Constant<std::string>(*button, "m_click") + " " + Constant<std::string>(*button, "m_look") : "";
  if (WordsOf(_control.GetNode()).empty()) kind += " empty";
  for (const Node* node = &_control.GetNode(); node != &_screen; node = node->Parent())
    for (const Ref<Component>& part : node->GetAll<Component>()) kind += "/" + part->GetType().name;
  return kind;
}

// As a person would name it: by its words, and by what it calls.
std::string NameOf(const Touchable& _control) {
  const auto* button = dynamic_cast<const ExtensionButton*>(&_control);
  const std::string method = button ? Constant<std::string>(*button, "m_click") : "", words = WordsOf(_control.GetNode());
  const Ref<Component> owner = _control.GetNode().GetAll<Component>().front();
  return (method.empty() ? owner->GetType().name : method) + (words.empty() ? "" : " \"" + words + "\"");
}

// All screens are closed, and nobody fights.
Routine ComeHome() {
  constexpr double LongestWay = 60;
  const World& world = World::Current();
  for (const double end = world.Time().gameSeconds + LongestWay;;) {
    if (world.Time().gameSeconds > end) throw ScriptFailure("there is no way back to the road");
    const bool isFilm = Screens::Get().IsOpen("OpeningPopup");
    if (!isFilm && !SingletonGame<>::IsEntering() && BattleManager::Instance().IsStageMode() && NetworkManager::Instance().IsIdle()) break;
    if (Screens::Get().IsOpen("RunawayPopup")) FindElement("RunawayPopup.OnClick_Runaway").GetNode().Get<ExtensionButton>()->Click();
    else if (!isFilm) Input::Get().Strike({.key = Key::Escape});
    co_await Seconds(0.5f);
  }
  Screens::Get().Close("SleepModePopup");
  for (int i = 0; i < 2; i++) {  // offers open by themselves, once
    GuiManager::Instance().HideGuiBaseAllOutMainInterface();
    co_await Seconds(0.5f);
  }
}

// Whoever writes or pulls hears nothing, and neither does who presses what is off. Skills sound by themselves.
bool IsHeard(const Touchable& _control) {
  const auto* button = dynamic_cast<const ExtensionButton*>(&_control);
  const bool isMute = button && Layouts::Get().PressSound(Constant<std::string>(*button, "m_look")) == ButtonSound::Mute;
  if (isMute || (button && !button->IsInteractable())) return false;
  const Ref<Element> element = _control.GetNode().Get<Element>();
  return _control.TakesPress() && !_control.TakesPull() && !dynamic_cast<const InputField*>(&_control) && element && CanTouch(*element);
}

// controls ShopPopup: opens the screen anew for each kind of control in it, presses that, and tells what was heard. What sounds like
// nothing fails the script.
Routine Controls(Driver& _driver, Words _words) {
  const std::string screen = _words.Take("a screen");
  std::vector<int32_t> numbers;
  while (!_words.IsEmpty()) numbers.push_back(static_cast<int32_t>(_words.TakeNumber("what to show")));
  Listener& listener = TheListener(_driver);
  std::set<std::string> pressed;
  std::string silent;
  for (bool isAny = true; std::exchange(isAny, false);) {
    Routine home = ComeHome();
    co_await home;
    Screens::Get().Open(screen, GuiLayer::Layer3, numbers);
    co_await Seconds(0.6f);
    const Node& node = FindTarget(screen);
    for (const Ref<Touchable>& control : node.GetInChildren<Touchable>()) {
      if (!IsHeard(*control) || !pressed.insert(KindOf(*control, node)).second) continue;
      isAny = true;
      const std::string name = NameOf(*control);
      const size_t before = listener.Begun().size();
      const Vector2 place = MiddleOf(*control->GetNode().Get<Element>());
      Input::Get().Press(0, place);
      co_await NextFrame();
      Input::Get().Release(0, place);
      co_await Seconds(0.1f);
      std::string heard;
      for (size_t i = before; i < listener.Begun().size(); i++)
        if (!listener.Begun()[i].starts_with("sfx_bt_")) heard += " " + listener.Begun()[i];
      _driver.Print(screen + "." + name + ":" + heard);
      if (heard.empty()) silent += "\n" + name;
      break;
    }
  }
  if (!silent.empty()) throw ScriptFailure(screen + " has controls without a sound:" + silent);
}
DRIVER_LINE("controls", Controls);
}
