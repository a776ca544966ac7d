#include "engine/skeleton/skeleton_data_load_manager.hpp"

#include "engine/assets/resource_manager.hpp"

bool SkeletonDataLoadManager::InitInstance() {
  ResourceManager::OnChangeBundleEvent.Add(this, &SkeletonDataLoadManager::Forget);
  return true;
}

void SkeletonDataLoadManager::Forget(std::string _bundle) {
  if (_bundle == BundleOf(PathType::skeleton_unit)) m_skeletonData.clear();
}

Skeleton::Data SkeletonDataLoadManager::GetSkeletonData(std::string _name) {
  constexpr std::string_view ending = "_SkeletonData";
  if (_name.ends_with(ending)) _name.resize(_name.size() - ending.size());
  const auto [found, isNew] = m_skeletonData.try_emplace(_name);
  if (!isNew) return found->second;
  if (const Asset file = ResourceManager::Load(PathType::skeleton_unit, _name, "json")) try {
      found->second = SkeletonData::Read(file.Bytes());
    } catch (const BadInput& error) {
      LogError("figure " + _name + ": " + error.what());
    }
  return found->second;
}
