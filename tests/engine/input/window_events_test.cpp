#include "engine/input/window_events.hpp"

#include "base/json.hpp"
#include "engine/draw/display.hpp"
#include "engine/input/input.hpp"
#include "engine/scene/world.hpp"

#include <SDL.h>
#include <gtest/gtest.h>

// What SDL tells of the window, as the game hears it.
namespace {
struct Turned : Touchable {
  bool TakesWheel() override { return true; }
  void OnWheel(float _lines) override { lines += _lines; }
  float lines = 0;
  FIELDS(Turned, Touchable);
};

class WindowEventsTest : public testing::Test {
 protected:
  WindowEventsTest() {
    display.SetShown();
    RunFrame();  // the window itself has news when it opens
  }
  ~WindowEventsTest() override { Input::Get().Clear(); }

  SDL_Event& Add(Uint32 _type) {
    SDL_Event event{};
    event.type = _type;
    event.window.windowID = SDL_GetWindowID(SDL_GL_GetCurrentWindow());  // at the same place in all of them but fingers
    return events.emplace_back(event);
  }
  void Keyboard(Uint32 _type, SDL_Keycode _code, int _modifiers = 0, bool _isRepeated = false) {
    SDL_KeyboardEvent& key = Add(_type).key;
    key.keysym.sym = _code, key.keysym.mod = static_cast<Uint16>(_modifiers), key.repeat = _isRepeated;
  }
  void Mouse(Uint32 _type, int _x, int _y, Uint32 _device = 0) {
    SDL_Event& event = Add(_type);
    if (_type == SDL_MOUSEMOTION) event.motion.which = _device, event.motion.x = _x, event.motion.y = _y;
    else event.button.which = _device, event.button.button = SDL_BUTTON_LEFT, event.button.x = _x, event.button.y = _y;
  }
  void Finger(Uint32 _type, SDL_FingerID _finger, float _x, float _y) {
    SDL_TouchFingerEvent& finger = Add(_type).tfinger;
    finger.windowID = SDL_GetWindowID(SDL_GL_GetCurrentWindow());
    finger.fingerId = _finger, finger.x = _x, finger.y = _y;
  }
  bool RunFrame() {
    for (SDL_Event& event : std::exchange(events, {})) SDL_PushEvent(&event);
    const bool isOpen = ReadWindowEvents();
    Input::Get().RunFrame([this](Vector2 _pixel) { return _pixel == under.first ? under.second : Ref<Node>(); }, 0);
    return isOpen;
  }
  std::string Fingers() {
    std::string all;
    for (const Input::Finger& one : Input::Get().Fingers()) {
      const char* phase = one.phase == Input::Phase::Ended ? " up" : "";
      all += "(" + std::to_string(std::lround(one.place.x)) + " " + std::to_string(std::lround(one.place.y)) + phase + ")";
    }
    return all;
  }

  Display display{"test", 800, 600};
  std::vector<SDL_Event> events;
  std::pair<Vector2, Ref<Node>> under;  // a place, and what lies there
};

TEST_F(WindowEventsTest, HandsTouchWhereTheyAre) {
  Mouse(SDL_MOUSEBUTTONDOWN, 10, 20);
  Finger(SDL_FINGERDOWN, 7, .5f, .5f);
  Mouse(SDL_MOUSEBUTTONDOWN, 400, 300, SDL_TOUCH_MOUSEID);  // SDL makes a mouse of each finger, too
  RunFrame();
  EXPECT_EQ(Fingers(), "(10 20)(400 300)");
  Mouse(SDL_MOUSEMOTION, 30, 40);
  Finger(SDL_FINGERMOTION, 7, .25f, 1);
  RunFrame();
  EXPECT_EQ(Fingers(), "(30 40)(200 600)");
  Finger(SDL_FINGERUP, 7, .25f, 1);
  RunFrame();
  EXPECT_EQ(Fingers(), "(30 40)(200 600 up)");
}

TEST_F(WindowEventsTest, NobodyHoldsAWindowThatIsOutOfReach) {
  for (const SDL_WindowEventID left : {SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_HIDDEN}) {
    Mouse(SDL_MOUSEBUTTONDOWN, 10, 20);
    RunFrame();
    Add(SDL_WINDOWEVENT).window.event = static_cast<Uint8>(left);
    RunFrame();
    EXPECT_EQ(Fingers(), "(10 20 up)");
    RunFrame();
  }
}

TEST_F(WindowEventsTest, TheWheelTurnsWhatLiesUnderTheMouse) {
  World world;
  const Ref<Turned> list = &world.Root().Add<Turned>();
  under = {{50, 60}, &world.Root()};
  for (const auto& [x, y] : {std::pair{10, 20}, {50, 60}}) {
    Mouse(SDL_MOUSEMOTION, x, y);
    Add(SDL_MOUSEWHEEL).wheel.preciseY = 2;
    RunFrame();
  }
  EXPECT_EQ(list->lines, 2);
}

TEST_F(WindowEventsTest, KeysAreHeldUntilTheyComeUp) {
  const Input& input = Input::Get();
  Keyboard(SDL_KEYDOWN, SDLK_a, KMOD_LCTRL);
  RunFrame();
  ASSERT_TRUE(input.WentDown(Key::A));
  EXPECT_TRUE(input.Struck()[0].isControl);
  Keyboard(SDL_KEYDOWN, SDLK_a, 0, true);
  RunFrame();
  EXPECT_FALSE(input.WentDown(Key::A));
  EXPECT_TRUE(input.IsHeld(Key::A));
  Keyboard(SDL_KEYUP, SDLK_a);
  RunFrame();
  EXPECT_FALSE(input.IsHeld(Key::A));
}

TEST_F(WindowEventsTest, TwoKeysFillTheScreenAndGiveItBack) {
  const Window& window = display.GetWindow();
  const std::string before = ToJson(window.GetPlace());
  Keyboard(SDL_KEYDOWN, SDLK_F11);
  Keyboard(SDL_KEYDOWN, SDLK_F11, 0, true);  // held a little long
  RunFrame();
  EXPECT_TRUE(window.IsFullScreen());
  EXPECT_GT(window.Size().x, 800);
  Keyboard(SDL_KEYDOWN, SDLK_RETURN, KMOD_LALT);
  RunFrame();
  EXPECT_FALSE(Input::Get().WentDown(Key::Enter));  // it would press a button
  EXPECT_EQ(ToJson(window.GetPlace()), before);
  EXPECT_EQ(window.Size(), Vector2(800, 600));
}

TEST_F(WindowEventsTest, AWindowThatFilledTheScreenDoesSoTheNextTimeAndKnowsItsOldPlace) {
  Window& window = display.GetWindow();
  window.SetPlace({{}, 30, 40, 700, 500, WindowState::Normal});
  window.SetUpright(true);
  window.SetFullScreen(true);
  window.SetUpright(false);
  const WindowPlace place = window.GetPlace();
  window.SetFullScreen(false);
  EXPECT_EQ(window.Size(), Vector2(700, 500));
  Window next("next time", 800, 600);
  next.SetPlace(place);
  EXPECT_TRUE(next.IsFullScreen());
  next.SetFullScreen(false);
  EXPECT_EQ(next.Size(), Vector2(700, 500));
  next.SetPlace({{}, 30, 40, 700, 500, WindowState::FullThenMaximized});
  EXPECT_EQ(next.GetPlace().state, WindowState::FullThenMaximized);
}

TEST_F(WindowEventsTest, AClosedWindowEndsTheGame) {
  EXPECT_TRUE(RunFrame());
  Add(SDL_QUIT);
  EXPECT_FALSE(RunFrame());
}
}
