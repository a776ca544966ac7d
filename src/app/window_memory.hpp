#pragma once
#include "engine/draw/window.hpp"

// Opens the window where and how the player left it: place, size, full screen. Nothing of it is lost when a screen is missing
// now: then the window stands in the middle of another one.
class WindowMemory {
 public:
  explicit WindowMemory(Window& _window);
  ~WindowMemory();
  WindowMemory(const WindowMemory&) = delete;
  WindowMemory& operator=(const WindowMemory&) = delete;

 private:
  Window& m_window;
  WindowPlace m_place;
};
