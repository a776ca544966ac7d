#include "battle/basics/sync_tool_data.hpp"

#include "engine/assets/resource_manager.hpp"

const SyncToolData& SyncToolDataLoadManager::GetSyncToolData(int32_t _timeLine) {
  const auto [found, isNew] = m_timelines.try_emplace(_timeLine);
  if (!isNew) return found->second;
  const std::string name = std::to_string(_timeLine);
  try {
    const Asset file = ResourceManager::Load(PathType::data_synctool, name, "bytes");
    if (!file) throw BadInput("there is none");
    found->second = SyncToolData::Load(file.Bytes(), name);
  } catch (const BadInput& error) {
    LogError("timeline " + name + ": " + error.what());
  }
  return found->second;
}
