#pragma once
#include "balance/enums.hpp"
#include "core/reach.hpp"

#include <string>
#include <vector>

// Something happened that quests and other goals count. Each operation comes with the first logic that has something to tell.
class Progress : public Reach<Progress> {
 public:
  virtual ~Progress() = default;
  // Elements narrow it down: the name of a stat, the grade of a weapon.
  virtual void Count(ConditionType /*type*/, int64_t /*times*/, const std::vector<std::string>& /*elements*/ = {}) {}
};
