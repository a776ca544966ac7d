#pragma once
#include "engine/assets/bundle_manifest.hpp"

// What had come of a bundle when its line broke. It is kept beside the bundle, also after the game has ended, and the next try goes
// on from there.
class BundlePart {
 public:
  explicit BundlePart(const BundleManifest& _bundle);  // of this very edition
  int64_t Size() const;
  std::string Read() const;
  void Keep(const std::string& _content) const;  // throws FileError
  void Remove() const;

 private:
  const std::filesystem::path m_file;
};
