#include "core/restart.hpp"

#include "core/singleton_component.hpp"
#include "core/singleton_data.hpp"
#include "core/sounds.hpp"

void ReleaseManagers() {
  SingletonData<>::ReleaseSingletons();
  SingletonComponent<>::ReleaseSingletons();
  for (TrackPlayType track : {TrackPlayType::BGM, TrackPlayType::SFX, TrackPlayType::VOICE}) Sounds::Get().Stop(track);
}
