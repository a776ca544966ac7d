#include "engine/input/writing.hpp"

#include "base/unicode.hpp"

#include <SDL.h>
#include <SDL_syswm.h>
#undef None  // X11 has one of its own

namespace {
// X11 counts keys as the kernel does, 8 higher. These are all that the game knows while somebody writes.
SDL_Scancode ScancodeOf(unsigned _keycode) {
  static const std::map<unsigned, SDL_Scancode> codes{
      {9, SDL_SCANCODE_ESCAPE},   {22, SDL_SCANCODE_BACKSPACE}, {23, SDL_SCANCODE_TAB},     {36, SDL_SCANCODE_RETURN},
      {38, SDL_SCANCODE_A},       {49, SDL_SCANCODE_GRAVE},     {53, SDL_SCANCODE_X},       {54, SDL_SCANCODE_C},
      {55, SDL_SCANCODE_V},       {65, SDL_SCANCODE_SPACE},     {95, SDL_SCANCODE_F11},     {104, SDL_SCANCODE_KP_ENTER},
      {110, SDL_SCANCODE_HOME},   {111, SDL_SCANCODE_UP},       {112, SDL_SCANCODE_PAGEUP}, {113, SDL_SCANCODE_LEFT},
      {114, SDL_SCANCODE_RIGHT},  {115, SDL_SCANCODE_END},      {116, SDL_SCANCODE_DOWN},   {117, SDL_SCANCODE_PAGEDOWN},
      {118, SDL_SCANCODE_INSERT}, {119, SDL_SCANCODE_DELETE}};
  const auto found = codes.find(_keycode);
  return found == codes.end() ? SDL_SCANCODE_UNKNOWN : found->second;
}

uint16_t ModifiersOf(unsigned _state) {
  return static_cast<uint16_t>((_state & ShiftMask ? KMOD_SHIFT : 0) | (_state & ControlMask ? KMOD_CTRL : 0) |
                               (_state & Mod1Mask ? KMOD_ALT : 0) | (_state & Mod4Mask ? KMOD_GUI : 0));
}

bool IsHangul(const std::string& _text) {
  const std::u32string letters = Unicode::Letters(_text);
  const auto isIt = [](char32_t _letter) {
    return (_letter >= 0xAC00 && _letter <= 0xD7FF) || (_letter >= 0x1100 && _letter <= 0x11FF) || (_letter >= 0x3130 && _letter <= 0x318F);
  };
  return !letters.empty() && std::ranges::all_of(letters, isIt);
}

bool IsBlank(const std::string& _text) { return _text == " " || _text == "\u3000"; }

Vector2 PixelsPerPoint() {
  SDL_Window* window = SDL_GetKeyboardFocus();
  int width = 1, height = 1, pixelsX = 1, pixelsY = 1;
  if (window) SDL_GetWindowSize(window, &width, &height), SDL_GL_GetDrawableSize(window, &pixelsX, &pixelsY);
  return {static_cast<float>(pixelsX) / static_cast<float>(width), static_cast<float>(pixelsY) / static_cast<float>(height)};
}
}

void Writing::BeginFrame() {
  Input& input = Input::Get();
  const bool mustForget = std::exchange(input.hasFinished, false);
  if (m_isWriting && (mustForget || !input.isWriting)) End();
  if (!m_isWriting && input.isWriting) Begin();
  if (!m_isWriting || m_caret == input.caret) return;
  m_caret = input.caret;
  const Vector2 one = PixelsPerPoint();
  const SDL_Rect place{static_cast<int>(m_caret.x / one.x), static_cast<int>(m_caret.y / one.y), 1, 1};
  SDL_SetTextInputRect(&place);
}

void Writing::Begin() {
  m_isWriting = true;
  SDL_StartTextInput();
  const char* driver = SDL_GetCurrentVideoDriver();
  m_hasRawKeys = driver && std::string_view(driver) == "x11";
  SDL_EventState(SDL_SYSWMEVENT, m_hasRawKeys ? SDL_ENABLE : SDL_DISABLE);
}

void Writing::End() {
  m_isWriting = m_hasRawKeys = false;
  SDL_StopTextInput();
  SDL_EventState(SDL_SYSWMEVENT, SDL_DISABLE);
  m_finished = std::exchange(m_composed, {});
  m_waiting.clear();
}

bool Writing::Takes(const SDL_Event& _event) {
  switch (_event.type) {
    case SDL_TEXTINPUT: OnText(_event.text.text); return true;
    case SDL_TEXTEDITING: OnComposed(_event.edit.text); return true;
    case SDL_KEYDOWN: m_finished.clear(); return m_hasRawKeys;
    case SDL_SYSWMEVENT: {
      const XEvent& event = _event.syswm.msg->msg.x11.event;
      if (event.type != KeyPress) return true;
      m_finished.clear();
      const SDL_Scancode code = ScancodeOf(event.xkey.keycode);
      if (code != SDL_SCANCODE_UNKNOWN) OnRawKey(SDL_GetKeyFromScancode(code), ModifiersOf(event.xkey.state));
      return true;
    }
    default: return false;
  }
}

void Writing::OnRawKey(int32_t _code, uint16_t _modifiers) {
  const bool endsSyllable = IsHangul(m_composed);
  if (_code == SDLK_SPACE) {  // comes as text, too, unless the method has kept it
    if (!_modifiers && (endsSyllable || m_composed.empty())) m_waiting.push_back({_code, _modifiers, endsSyllable});
  } else if (endsSyllable || !m_waiting.empty()) {
    if (!endsSyllable || _code != SDLK_BACKSPACE) m_waiting.push_back({_code, _modifiers, endsSyllable});  // else it takes back a letter
  } else {
    m_press(_code, _modifiers);
  }
}

void Writing::OnText(const std::string& _text) {
  if (!m_finished.empty() && std::exchange(m_finished, {}) == _text) return OnComposed("");
  const auto blank = std::ranges::find(m_waiting, SDLK_SPACE, &Waiting::code);
  if (IsBlank(_text) && blank != m_waiting.end()) {
    if (blank->isAfterSyllable) return;  // it is written behind that
    m_waiting.erase(blank);
  }
  const bool isSyllable = !m_waiting.empty() && m_waiting.front().isAfterSyllable;
  if (!isSyllable) LetGo();
  m_composed.clear();
  Input::Get().Type(_text);
  if (isSyllable) LetGo();
}

void Writing::OnComposed(const std::string& _text) {
  if (!_text.empty() && !m_waiting.empty() && !m_waiting.front().isAfterSyllable) LetGo();
  m_composed = _text;
  Input::Get().Compose(_text);
}

void Writing::EndFrame() {
  if (m_composed.empty()) LetGo();
}

void Writing::LetGo() {
  for (const Waiting& key : std::exchange(m_waiting, {})) {
    if (key.code == SDLK_SPACE) Input::Get().Type(" ");
    else m_press(key.code, key.modifiers);
  }
}
