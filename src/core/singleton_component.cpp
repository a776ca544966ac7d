#include "core/singleton_component.hpp"

using Managers = std::vector<Ref<SingletonComponent<>>>;

Node& SingletonComponent<>::Parent() {
  if (!s_parent) s_parent = &World::Current().Root().AddChild("Singletons");
  return *s_parent;
}

Node& SingletonComponent<>::NewSingletonNode(const std::string& _type) { return Parent().AddChild("(Singleton)" + _type); }

void SingletonComponent<>::ThrowQuitting(const std::string& _type) {
  throw std::logic_error("Instance(" + _type + ") already destroyed on application quit.");
}

void SingletonComponent<>::PushSingleton(SingletonComponent<>* _singleton) {
  if (!_singleton) return;
  if (_singleton->GetNode().Parent() != &Parent()) _singleton->GetNode().SetParent(Parent());
  s_singletons.push_back(_singleton);
  _singleton->AwakeSingleton();
}

// All of them stand still before the first one tidies up: so none works with half of its neighbours.
void SingletonComponent<>::ReleaseSingletons() {
  if (std::exchange(s_isReleasing, true)) return;
  const Managers managers(s_singletons.rbegin(), s_singletons.rend());
  for (const auto& manager : managers)
    if (manager) manager->StopRoutines();
  for (const auto& manager : managers)
    if (manager && manager->GetNode().IsActiveInTree()) manager->GetNode().SetActive(false);
  for (const auto& manager : managers)
    if (manager) manager->ReleaseSingleton();
  s_singletons.clear();
  if (s_parent) s_parent->Destroy();
  s_isReleasing = false;
}

void SingletonComponent<>::QuitSingletons() {
  for (const auto& manager : Managers(s_singletons))
    if (manager) manager->QuitSingleton();
  s_singletons.clear();
}
