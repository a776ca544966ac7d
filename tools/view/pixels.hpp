#pragma once
#include "base/geometry.hpp"

#include <filesystem>
#include <vector>

// Pictures of a whole screen, to be compared: 1280 x 720, three bytes a pixel.
namespace Pixels {
constexpr int Width = 1280, Height = 720;
using Picture = std::vector<uint8_t>;

std::filesystem::path Folder();             // of the pictures that somebody has looked at and found right
Picture OfScreen();                         // as it stands now
Picture Drawn(const std::string& _screen);  // the one in the folder; throws BadInput
void Write(const std::filesystem::path& _file, const Picture& _left, const Picture& _right);  // side by side

// Of each small block only the mean color counts: so the soft edges of two ways of drawing weigh little, a moved control much.
double Mean(const Picture& _a, const Picture& _b);
double Worst(const Picture& _a, const Picture& _b, const Rect& _panel);  // of all places as large as a short word
}
