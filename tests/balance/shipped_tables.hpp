#pragma once
#include "balance/archive.hpp"
#include "base/paths.hpp"

// The tables as they lie in the content folder.
inline const Archive::Files& ShippedTables() {
  static const Archive::Files files = Archive::ReadTables(Paths::Content() / "balance");
  return files;
}
