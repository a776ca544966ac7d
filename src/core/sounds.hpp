#pragma once
#include "base/record.hpp"
#include "core/reach.hpp"

ENUM(TrackPlayType, (NONE, 0) (BGM) (SFX) (VOICE) (End));

// Music and sounds by the name of their clip.
class Sounds : public Reach<Sounds> {
 public:
  virtual ~Sounds() = default;
  virtual void Play(TrackPlayType /*track*/, const std::string& /*clip*/, bool /*isLoop*/ = false, bool /*isDuplicate*/ = true, float /*volume*/ = 1) {}
  virtual void SetVolume(TrackPlayType /*track*/, float /*volume*/) {}
};
