#include "core/load_task_manager.hpp"

#include "core/game_manager.hpp"

void LoadTaskManager::AddTask(std::shared_ptr<LoadTask> _task) {
  if (m_inProgress) return LogInfo("InProgress TaskManager..");
  m_loadTaskQueue.push_back(std::move(_task));
}

void LoadTaskManager::StartTask() {
  if (m_inProgress) LogInfo("Already Progress TaskManager");
  m_inProgress = true;
  m_loadTask.Stop();
  const uint32_t run = ++m_runs;
  const RoutineHandle routine = Start(RunTasks());
  if (run == m_runs) m_loadTask = routine;  // else it is over already, and who waited for it has begun another one
}

void LoadTaskManager::AddTaskCompleteEvent(Action<> _whenOver) { m_loadTaskCompleted.push_back(std::move(_whenOver)); }

void LoadTaskManager::RestartCurrentTask() {
  if (!m_inProgress || !m_currentLoadTask) return;
  m_loadTaskQueue.push_back(m_currentLoadTask);
  m_inProgress = false;
  StartTask();
}

void LoadTaskManager::ResetTask() {
  m_loadTaskQueue.clear();
  m_loadTaskCompleted.clear();
}

void LoadTaskManager::RunAlone(std::shared_ptr<LoadTask> _task) {
  ResetTask();
  m_inProgress = false;
  AddTask(std::move(_task));
  StartTask();
}

Routine LoadTaskManager::RunTasks() {
  while (!m_loadTaskQueue.empty()) {
    const std::shared_ptr<LoadTask> task = m_loadTaskQueue.front();  // it may end this run, and must outlive its own work
    m_loadTaskQueue.pop_front();
    m_currentLoadTask = task;
    bool hasFailed = false;
    try {
      Routine work = task->OnTask();
      co_await work;
    } catch (...) {
      LogCaughtError(typeid(*task), "OnTask");
      hasFailed = true;
    }
    if (hasFailed) GameManager::ContentErrorMsgBox();
    while (!task->IsDone()) co_await NextFrame();
  }
  m_inProgress = false;
  for (const Action<>& whenOver : std::exchange(m_loadTaskCompleted, {})) Guard(*this, "completion", [&] { whenOver(); });
}
