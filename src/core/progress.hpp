#pragma once
#include "core/reach.hpp"

// Something happened that quests and other goals count. Each operation comes with the first logic that has something to tell.
class Progress : public Reach<Progress> {
 public:
  virtual ~Progress() = default;
};
