#include "engine/input/clipboard.hpp"

#include <SDL.h>

#include <memory>

std::string Clipboard::Get() {
  const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), &SDL_free);
  return text ? text.get() : "";
}

void Clipboard::Set(const std::string& _text) { SDL_SetClipboardText(_text.c_str()); }
