#pragma once
#include "base/sprite.hpp"

#include <filesystem>

struct Drawing {
  std::string name;
  std::string svg;
  Sprite sprite;
  bool isForStart = false;  // shown before anything could be downloaded
};

std::vector<Drawing> CollectDrawings(const std::filesystem::path& _art);  // all of content/art; throws BadInput, FileError

std::vector<std::filesystem::path> SortedFiles(const std::filesystem::path& _folder, std::string_view _ending);
