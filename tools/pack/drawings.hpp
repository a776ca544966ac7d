#pragma once
#include "base/sprite.hpp"

#include <filesystem>

struct Drawing {
  std::string name;
  std::string svg;
  Sprite sprite;  // without its place on a page

  int PixelWidth() const { return int(std::ceil(sprite.width * sprite.scale)); }
  int PixelHeight() const { return int(std::ceil(sprite.height * sprite.scale)); }
};

// Drawings that are shown together, and so lie on few pages; on a single one where they are always drawn at once.
struct DrawingSet {
  bool isOnePage = false;
  bool isForStart = false;  // shown before anything could be downloaded
  std::vector<Drawing> drawings = {};
};

// All drawings of content/art, those for the start first. Throws BadInput, FileError.
std::vector<DrawingSet> CollectDrawings(const std::filesystem::path& _art);

std::vector<std::filesystem::path> SortedFiles(const std::filesystem::path& _folder, std::string_view _ending);
