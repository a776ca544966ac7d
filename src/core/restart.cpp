#include "core/restart.hpp"

#include "core/singleton_component.hpp"
#include "core/singleton_data.hpp"

void ReleaseManagers() {
  SingletonData<>::ReleaseSingletons();
  SingletonComponent<>::ReleaseSingletons();
}
