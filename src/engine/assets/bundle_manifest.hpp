#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

// One bundle as a manifest lists it: "sounds/bgm.pu,1205879,HASH" and perhaps more behind it.
struct BundleManifest {
  std::string name;
  std::string bytes;  // its size as written
  std::string hash;   // any text; the packer of this game writes a SHA-256
  bool isBuiltIn = false;
  std::filesystem::path path;

  int64_t Size() const;
  bool Fits(std::string_view _content) const;  // has the size, and the hash where it is a SHA-256

  // Names become paths: whatever would lead out of _folder, or names no size, is left out with a line in the log.
  static std::vector<BundleManifest> Read(std::string_view _text, const std::filesystem::path& _folder, bool _isBuiltIn);
};
