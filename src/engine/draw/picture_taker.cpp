#include "engine/draw/picture_taker.hpp"

#include <SDL.h>
#include <SDL_syswm.h>
#include <wayland-client-protocol.h>

PictureTaker::PictureTaker(SDL_Window* _window) {
  SDL_SysWMinfo desktop;
  SDL_VERSION(&desktop.version);
  if (!SDL_GetWindowWMInfo(_window, &desktop) || desktop.subsystem != SDL_SYSWM_WAYLAND) return;
  m_surface = desktop.info.wl.surface;
  SDL_GL_SetSwapInterval(0);  // else each picture waits until the one before is taken
}

PictureTaker::~PictureTaker() {
  if (m_call) wl_callback_destroy(m_call);
}

void PictureTaker::Expect() {
  if (!m_surface || m_waiting++ > 0) return;
  static const wl_callback_listener listener{[](void* _taker, wl_callback* _call, uint32_t) {
    auto& taker = *static_cast<PictureTaker*>(_taker);
    wl_callback_destroy(_call);
    taker.m_call = nullptr;
    taker.m_waiting = 0;
  }};
  m_call = wl_surface_frame(m_surface);
  wl_callback_add_listener(m_call, &listener, this);
}
