#pragma once
#include "balance/index/ranks.hpp"
#include "engine/assets/localize_manager.hpp"

// "Gold 3"; the name alone for a tier without steps.
inline std::string NameOfTier(const TableData_Ranktierbase& _tier) {
  const std::string name = LocalizeManager::Instance().GetLocalizeStr(ToText(_tier.Name));
  return _tier.SubIndex > 0 ? name + std::to_string(_tier.SubIndex) : name;
}
