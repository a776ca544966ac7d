#pragma once
#include "engine/audio/audio_manager.hpp"

// The computer's sound card, fed by the game while this lives. Without one the sounds are played to nobody: they still take
// their time and end.
class Speaker {
 public:
  explicit Speaker(AudioManager& _sounds);
  ~Speaker();
  Speaker(const Speaker&) = delete;
  Speaker& operator=(const Speaker&) = delete;

 private:
  void Open();
  static void Fill(void* _speaker, unsigned char* _out, int _bytes);

  AudioManager& m_sounds;
  std::vector<float> m_piece;
  unsigned m_device = 0;
};
