#pragma once
#include "base/event.hpp"
#include "base/path_type.hpp"
#include "core/sounds.hpp"
#include "engine/audio/audio_source.hpp"

#include <array>
#include <functional>
#include <list>
#include <map>
#include <mutex>

// Plays the music, effects and voices of the game: three tracks, each with its own volume, clips and sources. A track gets
// another source only when all it has are busy. Music plays one piece at a time, which goes on when it is asked for again. While
// a track is paused its new effects are left out, and its new music waits. Whoever has a sound card asks for piece after piece of
// the mix, on whatever thread; a test asks as well.
class AudioManager : public Object, public Sounds {
 public:
  using FindFile = std::function<std::optional<std::string>(PathType _folder, const std::string& _name, const std::string& _ending)>;
  explicit AudioManager(FindFile _findFile = &FindInBundles);
  Event<TrackPlayType, std::string> BeginEvent;  // a clip begins to sound

  void Play(TrackPlayType _track, const std::string& _clip, bool _isLoop = false, bool _isDuplicate = false, float _volume = 1) override;
  void Stop(TrackPlayType _track) override;
  void Pause(TrackPlayType _track, bool _isPaused) override;
  void SetVolume(TrackPlayType _track, float _volume) override;

  void Mix(std::vector<float>& _stereo);  // fills it
  size_t CountSources(TrackPlayType _track);

 private:
  struct AudioTrack {
    PathType folder;
    const char* ending;
    float volume = 1;
    bool isPaused = false;
    std::list<AudioSource> sources = {};
    std::map<std::string, std::shared_ptr<const Clip>> clips = {};
  };
  static std::optional<std::string> FindInBundles(PathType _folder, const std::string& _name, const std::string& _ending);
  void Forget(std::string _bundle);
  AudioTrack* Find(TrackPlayType _track);
  bool Begin(AudioTrack& _track, const std::shared_ptr<const Clip>& _clip, bool _isLoop, bool _isDuplicate, float _volume);
  std::shared_ptr<const Clip> FindClip(AudioTrack& _track, const std::string& _name);

  FindFile m_findFile;
  std::array<AudioTrack, 3> m_tracks{{{PathType::sounds_bgm, "ogg"}, {PathType::sounds_sfx, "wav"}, {PathType::sounds_voice, "ogg"}}};
  std::mutex m_mutex;  // for what Mix shares: sources and volumes
};
