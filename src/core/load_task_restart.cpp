#include "core/load_task_restart.hpp"

#include "core/game_scene_manager.hpp"
#include "core/restart.hpp"
#include "core/screens.hpp"

#include <malloc.h>

Routine LoadTask_Restart::OnTask() {
  Screens::Get().HideAll(false);
  co_await NextFrame();
  ReleaseManagers();  // with the runner of this very task, whose memory lives to the end of the frame
  GameSceneManager::Instance().LoadSceneLogo();
  malloc_trim(0);
  Finish();
}
