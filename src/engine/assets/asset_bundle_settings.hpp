#pragma once
#include <filesystem>
#include <string>

namespace Client::Bundle::AssetBundleSettings {
inline std::string DownloadURL;                   // the folder of the server that has manifest.txt
inline std::filesystem::path StreamingAssetPath;  // what the game brings along; empty: everything that the build has packed
std::filesystem::path CachePath();                // downloads

// Files come from the content folder as they are now: for tools that show what somebody is editing.
inline bool ReadsSources = false;
}
