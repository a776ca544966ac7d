#include "app/window_desktop.hpp"

#include "app/start_program.hpp"
#include "base/errors.hpp"

#include <SDL.h>

static constexpr int IconSize = 128;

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
  Texture picture = m_display.EndPicture();
  SDL_Surface* icon =
      SDL_CreateRGBSurfaceWithFormatFrom(picture.pixels.data(), IconSize, IconSize, 32, IconSize * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(SDL_GL_GetCurrentWindow(), icon);
  SDL_FreeSurface(icon);
}
