#pragma once
#include "engine/audio/clip.hpp"

#include <vector>

// One voice: plays one clip at a time. Its own volume and that of its track multiply. Whatever is cut off or changed gets
// there within one piece of sound, so that nothing clicks.
class AudioSource {
 public:
  void Play(std::shared_ptr<const Clip> _clip, bool _isLoop, float _volume);
  void Stop();
  void Pause(bool _isPaused) { m_isPaused = _isPaused; }
  bool IsBusy() const { return static_cast<bool>(m_reader); }  // plays, or is paused
  bool IsUnheard() const { return m_reader && m_isNew; }       // has only just begun
  const Clip* GetClip() const { return m_clip.get(); }         // the last one, also after its end

  void Mix(std::vector<float>& _stereo, float _trackVolume);  // adds its next piece

 private:
  std::shared_ptr<const Clip> m_clip;
  std::unique_ptr<ClipReader> m_reader;  // while it sounds
  std::unique_ptr<ClipReader> m_ending;  // was cut off
  bool m_isLoop = false, m_isPaused = false, m_isNew = false;
  float m_volume = 1, m_heard = 0, m_endingHeard = 0;
};
