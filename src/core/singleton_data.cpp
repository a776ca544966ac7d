#include "core/singleton_data.hpp"

#include <utility>

void SingletonData<>::PushSingleton(std::unique_ptr<SingletonData<>> _singleton) {
  SingletonData<>& singleton = *s_singletons.emplace_back(std::move(_singleton));
  singleton.Initialize();
}

// One that is asked for meanwhile comes into being anew and belongs to the next session.
void SingletonData<>::ReleaseSingletons() {
  const auto singletons = std::exchange(s_singletons, {});
  for (const auto& singleton : singletons) singleton->ReleaseSingleton();
}
