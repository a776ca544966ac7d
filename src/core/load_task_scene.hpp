#pragma once
#include "core/load_task.hpp"

// Changes the scene, on request behind the picture of a wait.
class LoadTask_Scene : public LoadTask {
 public:
  LoadTask_Scene(std::string _sceneName, bool _loading) : m_sceneName(std::move(_sceneName)), m_loading(_loading) {}
  Routine OnTask() override;
  float OnProgress() const override;
  std::string OnDescription() const override { return "Loading " + m_sceneName + " Scene"; }

 private:
  std::string m_sceneName;
  bool m_loading;
};
