#include "ui/framework/screen_capture.hpp"

#include "ui/framework/gui_manager.hpp"

Routine Utils::CoScreenCapture(int _sizeX, int _sizeY, int _destX, int _destY, Rect _area, Action<const Texture&> _callback) {
  if (!_callback) {
    LogError("a callback is required");
    co_return;
  }
  co_await EndOfFrame();
  const Texture screen = GuiManager::Instance().TakePicture(GuiManager::WindowSize(), false);
  Texture picture(_sizeX, _sizeY);
  const int left = static_cast<int>(_area.x) - _destX, top = static_cast<int>(_area.y) - _destY;  // of the picture, on the screen
  const auto isSeen = [&](int _x, int _y) {
    return _area.Holds({static_cast<float>(_x), static_cast<float>(_y)}) && _x >= 0 && _y >= 0 && _x < screen.width && _y < screen.height;
  };
  for (int y = 0; y < _sizeY; y++)
    for (int x = 0; x < _sizeX; x++)
      if (isSeen(left + x, top + y)) std::copy_n(screen.At(left + x, top + y), 4, picture.At(x, y));
  _callback(picture);
}
