#pragma once
#include "engine/audio/audio_manager.hpp"
#include "engine/scene/component.hpp"

#include <ebur128.h>

#include <filesystem>
#include <fstream>
#include <set>

// The sound card of a script: hears what a player would, as fast as the game runs, and measures it. Beside the whole it hears
// the music and the effects by themselves.
class Listener : public Component, public Sounds {
 public:
  Listener();
  ~Listener() override;

  struct Loudness {
    double music, effects;  // LUFS
    double peak;            // of the whole, between its samples, too: dB
  };
  Loudness Measure();  // since the last time
  void WriteTo(const std::filesystem::path& _wav);
  const std::vector<std::string>& Begun() const { return m_begun; }       // every clip so far
  const std::set<std::string>& BegunAnew() const { return m_begunAnew; }  // pieces of music that were playing already

  void Play(TrackPlayType _track, const std::string& _clip, bool _isLoop, bool _isDuplicate, float _volume) override;
  void Stop(TrackPlayType _track) override;
  void Pause(TrackPlayType _track, bool _isPaused) override;
  void SetVolume(TrackPlayType _track, float _volume) override;

 protected:
  void OnLateFrame() override;

 private:
  struct Ear {
    AudioManager sounds;
    ebur128_state* meter = nullptr;
  };
  void ForEach(TrackPlayType _track, const std::function<void(Sounds&)>& _tell);
  void OnBegin(TrackPlayType _track, std::string _clip);

  Ear m_whole, m_music, m_effects;
  std::vector<std::string> m_begun;
  std::string m_piece;  // of music
  std::set<std::string> m_begunAnew;
  std::ofstream m_file;
  double m_unheard = 0;  // seconds

  FIELDS(Listener, Component);
};
