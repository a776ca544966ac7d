#pragma once
#include "base/geometry.hpp"
#include "engine/draw/texture.hpp"

// Pictures of a whole screen, to be compared: 1280 x 720.
namespace Pixels {
constexpr int Width = 1280, Height = 720;

std::filesystem::path Folder();             // of the pictures that somebody has looked at and found right
Texture OfScreen();                         // as it stands now
Texture Drawn(const std::string& _screen);  // the one in the folder; throws BadInput
void Write(const std::filesystem::path& _file, const Texture& _left, const Texture& _right);  // side by side

// Of each small block only the mean color counts: so the soft edges of two ways of drawing weigh little, a moved control much.
double Mean(const Texture& _a, const Texture& _b);
double Worst(const Texture& _a, const Texture& _b, const Rect& _panel);  // of all places as large as a short word
}
