#pragma once
#include "base/record.hpp"
#include "core/reach.hpp"

ENUM(TrackPlayType, (NONE, 0) (BGM) (SFX) (VOICE) (End));

// Music and sounds by the name of their clip.
class Sounds : public Reach<Sounds> {
 public:
  virtual ~Sounds() = default;
  // isDuplicate: a clip that sounds already begins anew instead of sounding twice.
  virtual void Play(TrackPlayType /*track*/, const std::string& /*clip*/, bool /*isLoop*/ = false, bool /*isDuplicate*/ = false,
                    float /*volume*/ = 1) {}
  virtual void Stop(TrackPlayType /*track*/) {}
  virtual void Pause(TrackPlayType /*track*/, bool /*isPaused*/) {}
  virtual void SetVolume(TrackPlayType /*track*/, float /*volume*/) {}

  // One of the sounds in that row of the table, by chance; 0 is none. For hits and skills, so that they vary.
  void PlayEffectTable(int32_t _index, float _volume = 1);
};
