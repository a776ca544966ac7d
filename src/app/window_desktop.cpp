#include "app/window_desktop.hpp"

#include "app/start_program.hpp"
#include "base/errors.hpp"

#include <SDL.h>

namespace {
constexpr int IconSize = 128;
constexpr int IconLine = IconSize * 4;  // bytes
}

void WindowDesktop::OpenPage(const std::string& _address) {
  if (!StartProgram({"xdg-open", _address})) LogInfo("this desktop opens no pages: " + _address);
}

void WindowDesktop::ShowNotice(const std::string& _title, const std::string& _text) {
  if (!StartProgram({"notify-send", "--app-name=WICKWARDEN", "--", _title, _text})) LogInfo("this desktop shows no notices");
}

void WindowDesktop::SetIcon(const std::string& _sprite) {
  const Sprite* sprite = Sprites::Get().Find(_sprite);
  if (!sprite) return;
  m_display.BeginPicture(IconSize, IconSize);
  m_display.BeginFrame({}).Draw(*sprite, {0, 0, IconSize, IconSize}, {});
  m_display.EndFrame();
  const std::vector<uint8_t> picture = m_display.Pixels();
  m_display.EndPicture();
  std::vector<uint8_t> pixels;
  for (auto end = picture.end(); end != picture.begin(); end -= IconLine) pixels.insert(pixels.end(), end - IconLine, end);  // from above
  SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), IconSize, IconSize, 32, IconLine, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(SDL_GL_GetCurrentWindow(), icon);
  SDL_FreeSurface(icon);
}
