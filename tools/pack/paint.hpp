#pragma once
#include "drawings.hpp"

std::string DigestDrawing(const Drawing& _drawing);  // differs when it would look different
std::string PaintDrawing(const Drawing& _drawing);   // packed as SpritePixels says; throws BadInput for a damaged one
