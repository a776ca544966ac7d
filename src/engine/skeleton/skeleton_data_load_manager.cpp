#include "engine/skeleton/skeleton_data_load_manager.hpp"

#include "base/file.hpp"
#include "base/paths.hpp"

namespace {
// Names come from tables and replies of other players, too: they never lead out of the folder.
bool IsFileName(const std::string& _name) {
  return !_name.empty() && _name[0] != '.' && _name.find_first_of("/\\") == std::string::npos && _name.find('\0') == std::string::npos;
}
}

Skeleton::Data SkeletonDataLoadManager::GetSkeletonData(std::string _name) {
  constexpr std::string_view ending = "_SkeletonData";
  if (_name.ends_with(ending)) _name.resize(_name.size() - ending.size());
  const auto [found, isNew] = m_skeletonData.try_emplace(_name);
  if (!isNew || !IsFileName(_name)) return found->second;
  try {
    found->second = SkeletonData::Read(ReadFile(Paths::Content() / "art/skeletons" / (_name + ".json")));
  } catch (const std::exception& error) {
    LogError("figure " + _name + ": " + error.what());
  }
  return found->second;
}
