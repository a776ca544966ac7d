#pragma once
#include "base/action.hpp"
#include "core/load_task.hpp"
#include "core/singleton_component.hpp"

#include <deque>

// Runs tasks one after another. A run ends when none is left, and only then tells those who wait for it; they may begin the
// next run at once.
class LoadTaskManager : public SingletonComponent<LoadTaskManager> {
 public:
  void AddTask(std::shared_ptr<LoadTask> _task);  // not while a run is on
  void StartTask();                               // ends a run that is on, and goes on with what is left
  void AddTaskCompleteEvent(Action<> _whenOver);  // once, for this run
  void RestartCurrentTask();                      // behind those that still wait
  void ResetTask();
  void RunAlone(std::shared_ptr<LoadTask> _task);  // whatever is on or waits is dropped

  bool InProgress() const { return m_inProgress; }
  float Progress() const { return m_currentLoadTask ? m_currentLoadTask->OnProgress() : 0; }
  std::string Description() const { return m_currentLoadTask ? m_currentLoadTask->OnDescription() : std::string(); }

 private:
  void ReleaseInstance() override { ResetTask(); }
  Routine RunTasks();

  std::deque<std::shared_ptr<LoadTask>> m_loadTaskQueue;
  std::shared_ptr<LoadTask> m_currentLoadTask;
  std::vector<Action<>> m_loadTaskCompleted;
  RoutineHandle m_loadTask;
  uint32_t m_runs = 0;
  bool m_inProgress = false;

  FIELDS(LoadTaskManager, SingletonComponent<LoadTaskManager>);
};
