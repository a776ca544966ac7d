#include "core/game_scene_manager.hpp"

#include "core/game_manager.hpp"
#include "core/load_task_manager.hpp"
#include "core/load_task_scene.hpp"
#include "core/screens.hpp"

namespace {
std::map<std::string, GameSceneManager::Builder, std::less<>>& Builders() {
  static std::map<std::string, GameSceneManager::Builder, std::less<>> builders;
  return builders;
}
}

bool GameSceneManager::AddScene(const char* _name, Builder _build) { return Builders().emplace(_name, _build).second; }

void GameSceneManager::LoadSceneBattle() {
  Screens::Get().Open("SceneLoadingPopup", GuiLayer::Layer5);
  LoadTaskManager& tasks = LoadTaskManager::Instance();
  tasks.AddTask(std::make_shared<LoadTask_Scene>(Main, false));
  tasks.StartTask();
}

void GameSceneManager::LoadScene(const std::string& _name) {
  m_loading.Stop();
  m_loading = Start(Load(_name));
}

Routine GameSceneManager::Load(std::string _name) {
  co_await NextFrame();
  if (s_scene) s_scene->Destroy();
  s_scene = &GetWorld().Root().AddChild(_name);
  const auto build = Builders().find(_name);
  if (build == Builders().end()) throw BadInput("there is no scene " + _name);
  bool isBuilt = false;
  Guard(*this, _name.c_str(), [&] {
    build->second(*s_scene);
    isBuilt = true;
  });
  if (!isBuilt) GameManager::ContentErrorMsgBox();
}
