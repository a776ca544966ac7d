#pragma once
#include "balance/archive.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"

// The tables as they lie in the content folder.
inline const Archive::Files& ShippedTables() {
  static const Archive::Files files = [] {
    Archive::Files found;
    for (const auto& entry : std::filesystem::directory_iterator(Paths::Content() / "balance"))
      if (entry.path().extension() == ".csv") found[entry.path().filename()] = ReadFile(entry.path());
    return found;
  }();
  return files;
}
