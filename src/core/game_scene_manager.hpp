#pragma once
#include "core/singleton_component.hpp"

// Scenes: branches of the tree of which one is there at a time. The program enters beside each what it begins with.
class GameSceneManager : public SingletonComponent<GameSceneManager> {
 public:
  static constexpr const char* Logo = "Logo";
  static constexpr const char* Main = "Main";

  using Builder = void (*)(Node& _scene);
  static bool AddScene(const char* _name, Builder _build);

  void LoadSceneBattle();
  void LoadSceneLogo() { LoadScene(Logo); }
  void LoadScene(const std::string& _name);  // in the next frame, in place of the one that is there
  bool IsLoading() const { return m_loading.IsRunning(); }
  static bool IsScene(const std::string& _name) { return s_scene && s_scene->Name() == _name; }
  static bool IsMainScene() { return IsScene(Main); }

  static inline bool skipLogo = false;  // the next way in goes straight to the title; used up by it

 private:
  Routine Load(std::string _name);

  static inline Ref<Node> s_scene;
  RoutineHandle m_loading;

  FIELDS(GameSceneManager, SingletonComponent<GameSceneManager>);
};

#define SCENE(name, build) [[maybe_unused]] static const bool build##IsAScene = GameSceneManager::AddScene(name, build)
