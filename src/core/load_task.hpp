#pragma once
#include "engine/scene/routine.hpp"

#include <string>

// One step on the way into the game. Its work may span many frames, and ends when somebody says Finish: the work itself, or
// an answer that comes later.
class LoadTask : public Object {
 public:
  virtual Routine OnTask() = 0;
  virtual float OnProgress() const { return 0; }  // 0 to 1
  virtual std::string OnDescription() const { return {}; }

  bool IsDone() const { return m_isDone; }
  void Finish() { m_isDone = true; }

 private:
  bool m_isDone = false;
};
