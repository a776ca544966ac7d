#include "engine/input/window_events.hpp"

#include "engine/draw/display.hpp"
#include "engine/input/input.hpp"

#include <SDL.h>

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

bool IsForFullScreen(const SDL_Keysym& _key) { return _key.sym == SDLK_F11 || (_key.sym == SDLK_RETURN && (_key.mod & KMOD_ALT)); }

void ToggleFullScreen() {
  if (Display* display = Display::Shown()) display->GetWindow().SetFullScreen(!display->GetWindow().IsFullScreen());
}

Vector2 FingerPixel(const SDL_TouchFingerEvent& _event) {
  int width = 0, height = 0;
  if (SDL_Window* window = SDL_GetWindowFromID(_event.windowID)) SDL_GL_GetDrawableSize(window, &width, &height);
  return {_event.x * static_cast<float>(width), _event.y * static_cast<float>(height)};
}

// Methods of writing get the keys only while somebody writes.
void FollowWriting(const Input& _input) {
  static bool isWriting = true;  // as SDL begins
  static Vector2 caret;
  if (isWriting != _input.isWriting) {
    isWriting = _input.isWriting;
    if (isWriting) SDL_StartTextInput();
    else SDL_StopTextInput();
  }
  if (!isWriting || caret == _input.caret) return;
  caret = _input.caret;
  SDL_Window* window = SDL_GetKeyboardFocus();
  const Vector2 one = Pixel(window ? SDL_GetWindowID(window) : 0, 1, 1);
  const SDL_Rect place{static_cast<int>(caret.x / one.x), static_cast<int>(caret.y / one.y), 1, 1};
  SDL_SetTextInputRect(&place);
}

// A button that came up out of the window's reach still counts as down for SDL, which then tells only the end of the next press.
bool KeepsNextPress() { return (SDL_GetMouseState(nullptr, nullptr) & ~SDL_GetGlobalMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK) != 0; }

int32_t FingerOf(const SDL_TouchFingerEvent& _event) { return static_cast<int32_t>(_event.fingerId % 1000) + 1; }
}

bool ReadWindowEvents() {
  static Vector2 mouse;
  static bool keepsPress = false;
  Input& input = Input::Get();
  FollowWriting(input);
  for (SDL_Event event; SDL_PollEvent(&event);) switch (event.type) {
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
      case SDL_KEYDOWN: {
        const SDL_Keysym& key = event.key.keysym;
        if (IsForFullScreen(key)) {
          if (!event.key.repeat) ToggleFullScreen();
        } else input.Strike({KeyOf(key.sym), (key.mod & KMOD_CTRL) != 0, (key.mod & KMOD_SHIFT) != 0, event.key.repeat != 0});
        break;
      }
      case SDL_KEYUP: input.Lift(KeyOf(event.key.keysym.sym)); break;
      case SDL_TEXTINPUT: input.Type(event.text.text); break;
      case SDL_TEXTEDITING: input.Compose(event.edit.text); break;
      default: break;
    }
  return true;
}
