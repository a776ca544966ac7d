#pragma once
#include "ui/progress/red_dot.hpp"

// What the badges of a stat are about: whether so many levels more can be paid.
struct StatusStep {
  StatusType status;
  int32_t offset;
};
