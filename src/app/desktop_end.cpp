#include "app/desktop_end.hpp"

#include <SDL.h>
#include <SDL_syswm.h>

void HearDesktopEnd(void (*_end)()) {
  SDL_SysWMinfo desktop;
  SDL_VERSION(&desktop.version);
  if (!SDL_GetWindowWMInfo(SDL_GL_GetCurrentWindow(), &desktop)) return;
  if (desktop.subsystem != SDL_SYSWM_X11) return;  // others tell it as if the window had been closed
  const auto end = [](Display*, void* _each) { reinterpret_cast<void (*)()>(_each)(); };
  XSetIOErrorHandler([](Display*) { return 0; });  // the usual one ends the program itself
  XSetIOErrorExitHandler(desktop.info.x11.display, end, reinterpret_cast<void*>(_end));
}
