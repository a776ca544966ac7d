#pragma once

struct SDL_Window;
struct wl_callback;
struct wl_surface;

// Who shows a window's pictures. Under Wayland nobody takes them while the screen sleeps or the window is covered, and a game that
// went on showing some would stand still until then. Everywhere else they are always taken.
class PictureTaker {
 public:
  explicit PictureTaker(SDL_Window* _window);  // with its context
  ~PictureTaker();
  PictureTaker(const PictureTaker&) = delete;
  PictureTaker& operator=(const PictureTaker&) = delete;

  void Expect();                                 // the next picture
  bool IsAway() const { return m_waiting > 1; }  // one may wait: game and screen don't keep the same time

 private:
  wl_surface* m_surface = nullptr;
  wl_callback* m_call = nullptr;  // comes when the first of those that wait is taken
  int m_waiting = 0;
};
