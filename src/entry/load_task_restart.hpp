#pragma once
#include "core/load_task.hpp"

// Ends everything that this session of the game has made, and leads back to the logo.
class LoadTask_Restart : public LoadTask {
 public:
  Routine OnTask() override;
};
