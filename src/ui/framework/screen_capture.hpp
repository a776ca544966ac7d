#pragma once
#include "base/action.hpp"
#include "base/geometry.hpp"
#include "engine/draw/texture.hpp"
#include "engine/scene/routine.hpp"

namespace Utils {
// Waits for the end of the frame and gives a picture of this size, where an area of the screen stands at the place. All in pixels,
// from the upper left corner.
Routine CoScreenCapture(int _sizeX, int _sizeY, int _destX, int _destY, Rect _area, Action<const Texture&> _callback);
}
