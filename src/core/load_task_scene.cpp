#include "core/load_task_scene.hpp"

#include "core/game_scene_manager.hpp"
#include "core/screens.hpp"

Routine LoadTask_Scene::OnTask() {
  if (m_loading) Screens::Get().Open("SceneLoadingPopup", GuiLayer::Layer5);
  GameSceneManager& scenes = GameSceneManager::Instance();
  scenes.LoadScene(m_sceneName);
  while (scenes.IsLoading()) co_await NextFrame();
  if (m_loading) Screens::Get().Close("SceneLoadingPopup");
  Finish();
}

float LoadTask_Scene::OnProgress() const { return GameSceneManager::IsScene(m_sceneName) ? 1 : 0; }
