#pragma once
#include "core/sounds.hpp"

// Writes down what would sound.
class SoundNotes : public Sounds {
 public:
  SoundNotes() : m_before(Use(this)) {}
  ~SoundNotes() override { Use(m_before); }
  void Play(TrackPlayType _track, const std::string& _clip, bool _isLoop, bool _isDuplicate, float _volume) override {
    m_notes += ToText(_track) + " " + _clip + (_isLoop ? " loop" : "") + (_isDuplicate ? " alone" : "") + " " + ToText(_volume) + ", ";
  }
  void Stop(TrackPlayType _track) override { m_notes += "stop " + ToText(_track) + ", "; }
  void SetVolume(TrackPlayType _track, float _volume) override { m_notes += ToText(_track) + " " + ToText(_volume) + ", "; }
  std::string Take() { return std::exchange(m_notes, {}); }

 private:
  std::string m_notes;
  Sounds* m_before;
};
