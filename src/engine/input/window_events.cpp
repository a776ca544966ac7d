#include "engine/input/window_events.hpp"

#include "engine/draw/display.hpp"
#include "engine/input/writing.hpp"

#include <SDL.h>

#include <thread>

namespace {
Key KeyOf(SDL_Keycode _code) {
  switch (_code) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::Escape;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Key::Enter;
    case SDLK_TAB: return Key::Tab;
    case SDLK_BACKSPACE: return Key::Backspace;
    case SDLK_DELETE: return Key::Delete;
    case SDLK_INSERT: return Key::Insert;
    case SDLK_LEFT: return Key::Left;
    case SDLK_RIGHT: return Key::Right;
    case SDLK_UP: return Key::Up;
    case SDLK_DOWN: return Key::Down;
    case SDLK_HOME: return Key::Home;
    case SDLK_END: return Key::End;
    case SDLK_PAGEUP: return Key::PageUp;
    case SDLK_PAGEDOWN: return Key::PageDown;
    case SDLK_BACKQUOTE: return Key::BackQuote;
    case SDLK_SPACE: return Key::Space;
    case SDLK_a: return Key::A;
    case SDLK_c: return Key::C;
    case SDLK_d: return Key::D;
    case SDLK_s: return Key::S;
    case SDLK_v: return Key::V;
    case SDLK_w: return Key::W;
    case SDLK_x: return Key::X;
    default: return Key::None;
  }
}

// Places count in points; dense displays have several pixels for each.
Vector2 Pixel(Uint32 _window, float _x, float _y) {
  SDL_Window* window = SDL_GetWindowFromID(_window);
  int points = 1, pixels = 1, height = 0;
  if (window) {
    SDL_GetWindowSize(window, &points, &height);
    SDL_GL_GetDrawableSize(window, &pixels, &height);
  }
  const float density = static_cast<float>(pixels) / static_cast<float>(std::max(points, 1));
  return {_x * density, _y * density};
}

void ToggleFullScreen() {
  if (Display* display = Display::Shown()) display->GetWindow().SetFullScreen(!display->GetWindow().IsFullScreen());
}

Vector2 FingerPixel(const SDL_TouchFingerEvent& _event) {
  int width = 0, height = 0;
  if (SDL_Window* window = SDL_GetWindowFromID(_event.windowID)) SDL_GL_GetDrawableSize(window, &width, &height);
  return {_event.x * static_cast<float>(width), _event.y * static_cast<float>(height)};
}

// A button that came up out of the window's reach still counts as down for SDL, which then tells only the end of the next press.
bool KeepsNextPress() { return (SDL_GetMouseState(nullptr, nullptr) & ~SDL_GetGlobalMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK) != 0; }

void OnKeyDown(SDL_Keycode _code, Uint16 _modifiers, bool _isRepeated) {
  if (_code != SDLK_F11 && (_code != SDLK_RETURN || !(_modifiers & KMOD_ALT)))
    return Input::Get().Strike({KeyOf(_code), (_modifiers & KMOD_CTRL) != 0, (_modifiers & KMOD_SHIFT) != 0, _isRepeated});
  if (!_isRepeated) ToggleFullScreen();
}

int32_t FingerOf(const SDL_TouchFingerEvent& _event) { return static_cast<int32_t>(_event.fingerId % 1000) + 1; }
}

bool ReadWindowEvents() {
  static Vector2 mouse;
  static bool keepsPress = false;
  static Writing writing([](int32_t _code, uint16_t _modifiers) { OnKeyDown(_code, _modifiers, false); });
  Input& input = Input::Get();
  writing.BeginFrame();
  for (SDL_Event event; SDL_PollEvent(&event);) {
    if (writing.Takes(event)) continue;
    switch (event.type) {
      case SDL_QUIT: return false;
      case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST || event.window.event == SDL_WINDOWEVENT_HIDDEN) input.LetGo();
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) keepsPress = KeepsNextPress();
        break;
      case SDL_MOUSEMOTION:
        if (event.motion.which == SDL_TOUCH_MOUSEID) break;
        input.Move(0, mouse = Pixel(event.motion.windowID, static_cast<float>(event.motion.x), static_cast<float>(event.motion.y)));
        break;
      case SDL_MOUSEBUTTONDOWN:
      case SDL_MOUSEBUTTONUP:
        if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) break;
        mouse = Pixel(event.button.windowID, static_cast<float>(event.button.x), static_cast<float>(event.button.y));
        if (event.type == SDL_MOUSEBUTTONDOWN || keepsPress) input.Press(0, mouse);
        if (event.type == SDL_MOUSEBUTTONUP) input.Release(0, mouse);
        keepsPress = false;
        break;
      case SDL_MOUSEWHEEL: input.Wheel(mouse, event.wheel.preciseY - event.wheel.preciseX); break;
      case SDL_FINGERDOWN: input.Press(FingerOf(event.tfinger), FingerPixel(event.tfinger)); break;
      case SDL_FINGERMOTION: input.Move(FingerOf(event.tfinger), FingerPixel(event.tfinger)); break;
      case SDL_FINGERUP: input.Release(FingerOf(event.tfinger), FingerPixel(event.tfinger)); break;
      case SDL_KEYDOWN: OnKeyDown(event.key.keysym.sym, event.key.keysym.mod, event.key.repeat != 0); break;
      case SDL_KEYUP: input.Lift(KeyOf(event.key.keysym.sym)); break;
      default: break;
    }
  }
  writing.EndFrame();
  return true;
}

void RestBetweenFrames(double _seconds) {
  using namespace std::chrono;
  constexpr nanoseconds betweenKeys = 3ms;
  const auto end = steady_clock::now() + duration_cast<nanoseconds>(duration<double>(_seconds));
  while (Input::Get().isWriting && end - steady_clock::now() > betweenKeys) {
    std::this_thread::sleep_for(betweenKeys);
    SDL_PumpEvents();
  }
  std::this_thread::sleep_until(end);
}
