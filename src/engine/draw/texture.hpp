#pragma once
#include <cstdint>
#include <filesystem>
#include <vector>

// Pixels from the upper left corner on, each of them red, green, blue and alpha.
struct Texture {
  Texture(int _width, int _height) : width(_width), height(_height), pixels(size_t(_width) * size_t(_height) * 4) {}
  uint8_t* At(int _x, int _y) { return &pixels[(size_t(_y) * size_t(width) + size_t(_x)) * 4]; }
  const uint8_t* At(int _x, int _y) const { return &pixels[(size_t(_y) * size_t(width) + size_t(_x)) * 4]; }
  void Save(const std::filesystem::path& _file) const;  // as PNG

  int width, height;
  std::vector<uint8_t> pixels;
};

namespace Utils {
Texture ResizeTexture(const Texture& _source, int _width, int _height);  // each pixel is the average of those around its place
}
